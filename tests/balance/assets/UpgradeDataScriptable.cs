using Shaftwell.Production;

namespace Balance.Assets;

/// <summary>An upgrade with all that depends on its level.</summary>
public sealed record UpgradeDataScriptable(UnitKind Kind, UnitConfig Config)
{
    private readonly UnitTiers tiers = new(Config.Tiers);

    /// <summary>The tier of each level, from level 0 on.</summary>
    public IReadOnlyList<int> Levels => [.. tiers.TierOfEachLevel()];

    private SimpleBalance[] AllBalances =>
        [new(BalanceGoals.UpgradeCost, Config.Price), new(BalanceGoals.Value, Config.Ability)];

    public SimpleBalance SelectBy(BalanceGoals goal) => Array.Find(AllBalances, balance => balance.BalanceGoal == goal)!;

    /// <summary>The levels of a tier, if there is one.</summary>
    public TiersInfo? SelectTier(int neededTierLevel) =>
        neededTierLevel >= 1 && neededTierLevel <= tiers.Count
            ? new TiersInfo(neededTierLevel, tiers.StartOf(neededTierLevel), tiers.StartOf(neededTierLevel + 1) - 1)
            : null;
}

public sealed record TiersInfo(int TierLevel, int FromSublevel, int ToSublevel);
