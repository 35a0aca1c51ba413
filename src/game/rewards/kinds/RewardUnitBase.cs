namespace Shaftwell.Rewards;

/// <summary>One grant: what the player gets, how it is shown and how it is reported.</summary>
public abstract class RewardUnitBase(double quantity, AnalyticInfo? analyticInfo)
{
    public AnalyticInfo? AnalyticInfo { get; set; } = analyticInfo;

    public double Quantity { get; set; } = quantity;

    public RewardAnimationId AnimationId { get; set; }

    /// <summary>The mission that pays it, if one does.</summary>
    public MissionInfo? MissionInfo { get; set; }

    public RefreshType RefreshTypeUi { get; set; } = RefreshType.Instant;

    /// <summary>What exactly it is: a currency, a rarity, a kind of chest.</summary>
    public abstract object Kind { get; }
}

/// <summary>A grant of one kind among several: of a currency, a chest, a rarity.</summary>
public abstract class RewardUnit<T>(double quantity, T subtype, AnalyticInfo? analyticInfo = null)
    : RewardUnitBase(quantity, analyticInfo)
    where T : notnull
{
    public T Subtype { get; } = subtype;

    public override object Kind => Subtype;
}
