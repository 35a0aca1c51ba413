using Shaftwell.Production;

namespace GameTests.Boosters;

/// <summary>By what all boosters together multiply something.</summary>
internal static class Factors
{
    public static float FactorOf(this UnitModel unit, BoosterTargets target) =>
        unit.TryGetBoostModifierProvider(target, out var provider) ? provider.Value : 0;

    /// <summary>That of a price which every sale lowers.</summary>
    public static float PriceFactor(this GameRun game) =>
        game.Unit(UpgradeTypes.GoldMineLargeMine).FactorOf(BoosterTargets.Price);
}
