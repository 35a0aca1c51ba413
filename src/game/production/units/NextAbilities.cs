namespace Shaftwell.Production;

/// <summary>What the units can do when some of them have a level more.</summary>
public sealed class NextAbilities(EnvironmentModel units, UnitModel better, UnitModel? partner = null) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetUnitModel(type) switch
    {
        ImitativeUnitModel unit when FindImitated(unit) is { } better => unit.Ability * better.NextAbility / better.Ability,
        { } unit => IsBetter(unit) ? unit.NextAbility : unit.Ability,
        null => 0,
    };

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type) + (type == better.Type || type == partner?.Type ? 1 : 0);

    private bool IsBetter(UnitModel unit) => unit == better || unit == partner;

    private UnitModel? FindImitated(ImitativeUnitModel unit) =>
        unit.Imitates(better) ? better : partner != null && unit.Imitates(partner) ? partner : null;
}
