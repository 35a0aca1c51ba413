using Balance.Tuning;
using Shaftwell.Production;

namespace Balance.Assets;

/// <summary>All upgrades with the numbers that stand in tuning now, by their names in save files.</summary>
public static class BalancesFactory
{
    public static IReadOnlyDictionary<string, UpgradeDataScriptable> Upgrades { get; } = UnitTuning.Units.ToDictionary(
        static unit => unit.Key,
        static unit => new UpgradeDataScriptable(UnitKind.Find(unit.Key)!, unit.Value.ToUnitConfig()));
}
