namespace Shaftwell.Production;

/// <summary>Remembers whose abilities somebody has asked for.</summary>
/// <param name="units">Answers.</param>
internal sealed class AskedAbilities(IAbilities units) : IAbilities
{
    public HashSet<UpgradeTypes> Types { get; } = [];

    public double GetAbility(UpgradeTypes type)
    {
        Types.Add(type);
        return units.GetAbility(type);
    }

    public int GetLevel(UpgradeTypes type)
    {
        Types.Add(type);
        return units.GetLevel(type);
    }
}
