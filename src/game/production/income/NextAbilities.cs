namespace Shaftwell.Production;

/// <summary>What the units can do when some of them have a level more.</summary>
/// <param name="units">The units as they are.</param>
/// <param name="better">Those that have a level more, or as many as they are named here.</param>
public sealed class NextAbilities(EnvironmentModel units, params UnitModel[] better) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetUnitModel(type) switch
    {
        ImitativeUnitModel unit when Array.Find(better, unit.Imitates) is { } imitated =>
            unit.Ability * AbilityOf(imitated) / imitated.Ability,
        { } unit => AbilityOf(unit),
        null => 0,
    };

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type) + better.Count(unit => unit.Type == type);

    private double AbilityOf(UnitModel unit) => better.Count(other => other == unit) switch
    {
        0 => unit.Ability,
        var levels => unit.AbilityAfter(levels),
    };
}
