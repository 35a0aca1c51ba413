using Shaftwell.Production;

namespace Balance.Assets;

/// <summary>What a number of an upgrade is about.</summary>
public enum BalanceGoals
{
    UpgradeCost,
    Value,
}

/// <summary>One number of an upgrade, at each of its levels.</summary>
public sealed record SimpleBalance(BalanceGoals BalanceGoal, GrowConfig Growth)
{
    /// <summary>The same by a table; above its last level there is nothing.</summary>
    public SimpleBalance(BalanceGoals balanceGoal, List<double> values)
        : this(balanceGoal, new GrowConfig { Method = GrowMethod.Raw, Raw = values })
    {
    }

    public double CalculateValueForLevel(int targetLevel) =>
        Growth is { Method: GrowMethod.Raw, Raw: var values }
            ? values?.ElementAtOrDefault(targetLevel) ?? 0
            : Extract.Get(Growth, targetLevel);
}
