namespace Wicker.Models;

/// <summary>How far one mission got.</summary>
public sealed class MissionSave
{
    public int Id { get; set; }

    public double Amount { get; set; }

    /// <summary>Whether nothing was left to do, even if an update asks for more.</summary>
    public bool Done { get; set; }

    public bool Claim { get; set; }
}
