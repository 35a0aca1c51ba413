namespace Shaftwell.Production;

/// <summary>What the units can do when some of them have a level more.</summary>
public sealed class NextAbilities(EnvironmentModel units, params UnitModel[] better) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetUnitModel(type) switch
    {
        ImitativeUnitModel unit when Array.Find(better, unit.Imitates) is { } imitated =>
            unit.Ability * imitated.NextAbility / imitated.Ability,
        { } unit => better.Contains(unit) ? unit.NextAbility : unit.Ability,
        null => 0,
    };

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type) + (Array.Exists(better, unit => unit.Type == type) ? 1 : 0);
}
