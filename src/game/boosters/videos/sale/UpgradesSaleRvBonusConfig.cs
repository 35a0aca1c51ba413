using Shaftwell.Core;

namespace Shaftwell.Boosters;

/// <summary>The document "upgrades_sale_rv_bonus".</summary>
public sealed class UpgradesSaleRvBonusConfig() : VideoBonusConfig(new Gate(Rank: 3, Missions: 2))
{
    /// <summary>For each video one, such as -15.</summary>
    public IReadOnlyList<float> DiscountsPercent { get; init; } = [];

    /// <summary>How many upgrades one sale makes cheaper.</summary>
    public int UpgradesAmount { get; init; }

    /// <summary>How long it is closed after the last of them.</summary>
    public float CooldownSeconds { get; init; }
}
