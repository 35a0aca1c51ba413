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

    public int GetLevel(UpgradeTypes type) => units.GetUnitModel(type) is { } unit ? unit.Level + CountLevelsMore(unit) : 0;

    /// <summary>Whether a line can earn more by them. What the exchange sells helps all.</summary>
    public bool Help(Line line) => Array.Exists(better, unit => Building.Of(unit.Group).Line is not { } owner || owner == line);

    private double AbilityOf(UnitModel unit) => CountLevelsMore(unit) switch
    {
        0 => unit.Ability,
        var levels => unit.AbilityAfter(levels),
    };

    /// <summary>Whoever compares purchases asks thousands of times, so it leaves no garbage behind.</summary>
    private int CountLevelsMore(UnitModel unit)
    {
        var levels = 0;

        foreach (var other in better)
        {
            levels += other == unit ? 1 : 0;
        }

        return levels;
    }
}
