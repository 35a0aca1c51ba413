namespace Shaftwell.Production;

/// <summary>What the units will be able to do soon, when all that is for sale now has risen by some levels.</summary>
/// <param name="units">The units as they are.</param>
/// <param name="risen">Those that will have risen.</param>
/// <param name="better">Those that have a single level more.</param>
public sealed class LaterAbilities(EnvironmentModel units, UnitModel[] risen, params UnitModel[] better) : IAbilities
{
    private const int Levels = 3;

    private readonly NextAbilities now = new(units, better);
    private readonly NextAbilities next = new(units, risen);

    /// <summary>Each further level is about as great a step as the next one.</summary>
    public double GetAbility(UpgradeTypes type)
    {
        var known = units.GetAbility(type);
        return known == 0 ? now.GetAbility(type) : now.GetAbility(type) * Math.Pow(next.GetAbility(type) / known, Levels);
    }

    /// <summary>Vehicles are dear: there will be one more.</summary>
    public int GetLevel(UpgradeTypes type) => now.GetLevel(type) + next.GetLevel(type) - units.GetLevel(type);
}
