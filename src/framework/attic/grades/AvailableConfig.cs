namespace Wicker.Grades;

/// <summary>What something asks of the player before he can have it. By itself it describes a place.</summary>
public class AvailableConfig
{
    /// <summary>The player's level that it takes.</summary>
    public int ReachLevel { get; init; }

    /// <summary>Its price in coins.</summary>
    public int Cost { get; init; }
}
