namespace Shaftwell.Settings;

/// <summary>
/// When the player is asked for stars: the document "rate_us". The n-th question takes the n-th time and trigger, and
/// those after the last ones take these again.
/// </summary>
public sealed class RateUsConfig
{
    /// <summary>From so many stars on the player is sent to the store.</summary>
    public int StarsSplit { get; init; } = 4;

    /// <summary>Minutes that pass in any case, also after a start.</summary>
    public float MinShowDelay { get; init; } = 2;

    /// <summary>Minutes of play before each question.</summary>
    public float[] TimeConditions { get; init; } = [20, 60, 60, 180];

    /// <summary>What must have pleased the player just before each question.</summary>
    public RateUsTrigger[] Triggers { get; init; } =
        [RateUsTrigger.ClaimChest, RateUsTrigger.ClaimChest, RateUsTrigger.ClaimChest, RateUsTrigger.ClaimMission];
}

public enum RateUsTrigger
{
    ClaimChest = 0,
    ClaimMission = 1,
}
