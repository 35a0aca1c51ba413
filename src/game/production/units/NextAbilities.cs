namespace Shaftwell.Production;

/// <summary>What the units can do when one of them has a level more.</summary>
public sealed class NextAbilities(EnvironmentModel units, UnitModel better) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetUnitModel(type) switch
    {
        ImitativeUnitModel unit when unit.Imitates(better) => unit.Ability * better.NextAbility / better.Ability,
        { } unit => unit == better ? better.NextAbility : unit.Ability,
        null => 0,
    };

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type) + (type == better.Type ? 1 : 0);
}
