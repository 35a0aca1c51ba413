using Shaftwell.Boosters;
using Shaftwell.Production;

namespace Gallery;

/// <summary>What the player of a film gets without a way through windows.</summary>
internal static class Purchases
{
    /// <summary>Between two levels that a held price buys.</summary>
    private const double SecondsBetween = 0.1;

    public static void Buy(FilmedGame game, UpgradeTypes type, int levels)
    {
        var unit = game.Root.Context.Injector.Get<EnvironmentModel>().GetUnitModel(type)
            ?? throw new Mistake($"Nobody sells {type}");

        for (var i = 0; i < levels; i++)
        {
            unit.Buy(spendMoney: false);
            game.Play(SecondsBetween);
        }
    }

    public static void GiveBonus(FilmedGame game, string name)
    {
        var injector = game.Root.Context.Injector;

        switch (name)
        {
            case "income":
                injector.Get<IncomeMultiplierRVBonusService>().Claim();
                break;
            case "vehicles":
                injector.Get<PowerfulVehiclesRvBonusService>().DecisionClaimBonus();
                break;
            case "sale":
                injector.Get<UpgradesSaleRvBonusService>().Claim();
                break;
            default:
                throw new Mistake($"There is no bonus called {name}");
        }
    }
}
