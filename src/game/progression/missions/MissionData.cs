namespace Shaftwell.Progression;

/// <summary>A mission as the document "mission_collection" describes it.</summary>
public sealed class MissionData
{
    /// <summary>Ranks and saved files refer to it by this number.</summary>
    public int Id { get; set; }

    /// <summary>The name of its <see cref="MissionKind"/>.</summary>
    public string Type { get; set; } = "";

    /// <summary>The text key of its title.</summary>
    public string LocKey { get; set; } = "";

    public double Target { get; set; } = -1;

    public MissionContext Context { get; set; } = new();

    /// <summary>The player gets the first of them that can be made out.</summary>
    public List<MissionReward> Reward { get; set; } = [];

    public override string ToString() => $"mission {Id} ({LocKey})";

    public sealed record MissionReward(string Type, string Subtype, double Quantity);
}
