using Shaftwell.Production;

namespace Balance.Tuning;

/// <summary>
/// What tiers and mines cost, and from which rank on they are sold. The newest line must never wait at the end of a tier, or
/// money becomes useless: its third one is open at once, the fourth a rank later.
/// </summary>
public static class TierTuning
{
    /// <summary>The prices of tiers 2, 3 and 4 beside each other.</summary>
    private static readonly double[] Steps = [1, 12, 400];

    private static readonly (Building Building, TierPlan Plan)[] Rows =
    [
        (Line.Gold.Mine, LineTuning.Gold.Mine),
        (Line.Gold.Refinery, LineTuning.Gold.Refinery),
        (Building.Of(UpgradeGroups.Exchange), new(0, 9e3, 1, 3, 4, 5)),
        (Line.Gold.MiniMine!, new(10e3, 15e3, 4, 4, 6, 9)),
        .. LineTuning.All.Skip(1).SelectMany(static tuning => new[]
        {
            (tuning.Line.Mine, tuning.Mine), (tuning.Line.Refinery, tuning.Refinery),
        }),
    ];

    /// <summary>The document "tiers_cost".</summary>
    public static TierConfigRaw Prices => new()
    {
        Tiers =
        [
            .. Rows.Select(row => new TiersConfig
            {
                Group = row.Building.Group.ToString(),
                CostList = [row.Plan.First, .. Steps.Select(step => Rounding.Nice(row.Plan.Second * step))],
            }),
        ],
    };

    /// <summary>The document "tier_unlock_config".</summary>
    public static TierHardlockConfig Ranks => new()
    {
        Buildings =
            [.. Rows.Select(row => new TierHardlockConfig.Tier { Type = row.Building.Name, Tiers = row.Plan.Ranks })],
    };
}
