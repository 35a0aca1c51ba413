using Shaftwell.Production;

namespace GameTests.Production;

/// <summary>Units that a test can work out in its head.</summary>
public static class TestUnits
{
    /// <summary>Makes a unit whose ability at each level is written out, and whose levels cost 10, 20, 30 ...</summary>
    public static UnitModel Unit(UpgradeTypes type, params double[] abilities) => new()
    {
        Key = type.ToString(),
        Kind = UnitKind.Find(type) ?? new UnitKind(type),
        Config = new UnitConfig
        {
            Price = new GrowConfig { Method = GrowMethod.Plus, Init = 10, Step = 10 },
            Ability = new GrowConfig { Raw = [.. abilities] },
            Tiers = [abilities.Length],
        },
    };

    /// <summary>Enters units into a game that has none of its own yet.</summary>
    public static EnvironmentModel Add(this GameRun run, params UnitModel[] units)
    {
        var register = run.Get<EnvironmentModel>();
        Array.ForEach(units, register.Add);
        return register;
    }
}
