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
        var unit = game.Root.Get<EnvironmentModel>().GetUnitModel(type)
            ?? throw new Mistake($"Nobody sells {type}");

        Buy(game, Enumerable.Repeat(unit, levels));
    }

    /// <summary>Buys the upgrades of a building until only so many are left in its tier.</summary>
    public static void Complete(FilmedGame game, UpgradeGroups group, int left)
    {
        var tier = game.Root.Get<TiersModel>().GetTierLevel(group);
        var levels = game.Root.Get<Assortment>().OffersOf(Building.Of(group))
            .SelectMany(unit => Enumerable.Repeat(unit, unit.LevelsLeftIn(tier))).ToList();
        Buy(game, levels.SkipLast(left));
    }

    public static void GiveBonus(FilmedGame game, string name)
    {
        switch (name)
        {
            case "income":
                game.Root.Get<IncomeMultiplierRVBonusService>().Claim();
                break;
            case "vehicles":
                game.Root.Get<PowerfulVehiclesRvBonusService>().DecisionClaimBonus();
                break;
            case "sale":
                game.Root.Get<UpgradesSaleRvBonusService>().Claim();
                break;
            default:
                throw new Mistake($"There is no bonus called {name}");
        }
    }

    private static void Buy(FilmedGame game, IEnumerable<UnitModel> levels)
    {
        foreach (var unit in levels)
        {
            unit.Buy(spendMoney: false);
            game.Play(SecondsBetween);
        }
    }
}
