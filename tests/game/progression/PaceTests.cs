using Player;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;

namespace GameTests.Progression;

/// <summary>An evening of play: the first ranks come one after the other, and each takes its time.</summary>
public sealed class PaceTests : IDisposable
{
    /// <summary>The minutes that ranks 1 and 2 are made for.</summary>
    private static readonly double[] Planned = [6, 4.5];

    /// <summary>The least part of the income that a new vehicle adds.</summary>
    private const double Felt = 0.1;

    /// <summary>A lorry may make room for the dumper that comes so many seconds later: then they are felt together.</summary>
    private const double Moment = 10;

    /// <summary>The most upgrades that a mission may still ask for when the income is reached, and they are soon lost.</summary>
    private const int Errands = 5;

    /// <summary>The fewest minutes of income that a mission pays, if it pays coins.</summary>
    private const double LeastPrize = 0.2;

    /// <summary>How long somebody saves at most for the first thing that his first new tier sells.</summary>
    private const double SecondsToJoy = 30;

    private readonly GameRun game = new(hasSite: true);

    public void Dispose() => game.Dispose();

    [Fact]
    public void FirstRanksLastAsLongAsTheyAreMeantToAndEachNewVehicleIsFelt()
    {
        var player = new SimulatedPlayer(game.Host, game.Root);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var gains = new List<double>();
        var last = 0.0;
        player.Bought += unit =>
        {
            if (!Fleet.All.Any(fleet => fleet.Amount == unit.Type))
            {
                return;
            }

            if (gains.Count > 0 && gains[^1] < Felt && game.Host.Clock.Time - last < Moment)
            {
                gains.RemoveAt(gains.Count - 1);
            }

            // The figure follows at the end of the frame.
            gains.Add((SiteIncome.Of(game.Get<EnvironmentModel>()).OfLines / income.IncomePerMinute) - 1);
            last = game.Host.Clock.Time;
        };
        var joys = WatchFirstNextTier();
        var ends = Climb(player.Act);
        Assert.InRange(Assert.Single(joys), Felt, double.PositiveInfinity);
        Assert.True(gains.Count > Planned.Length);
        Assert.All(gains, static gain => Assert.InRange(gain, Felt, double.PositiveInfinity));

        Assert.All(Planned.Index(), rank =>
            Assert.InRange(ends[rank.Index + 1] - ends[rank.Index], rank.Item * 0.7, rank.Item * 1.3));
    }

    /// <summary>He gets on without a plan, too: at most twice as slowly.</summary>
    [Fact]
    public void WhoeverBuysWhatIsCheapestGetsOn()
    {
        var (assortment, tiers) = (game.Get<Assortment>(), game.Get<TiersModel>());
        var ends = Climb(() =>
        {
            if (assortment.Owned.FirstOrDefault(IsTierForSale) is { } building)
            {
                tiers.UpgradeTierLevel(building.Group);
            }
            else if (assortment.Offers.MinBy(static unit => unit.UpgradeCost) is { } cheapest && cheapest.CanBuy())
            {
                cheapest.Buy(spendMoney: true);
            }
        });
        Assert.Equal(Planned.Length, ends.Count - 1);
        Assert.InRange(ends[^1], 0, 2 * Planned.Sum());

        bool IsTierForSale(Building building) =>
            assortment.SellsNextTier(building) && tiers.CanUpgradeTier(building.Group);
    }

    /// <summary>The tip knows what a rank asks for: it leads there sooner than a plan of his own.</summary>
    [Fact]
    public void WhoeverFollowsTheTipGetsOnSooner()
    {
        var (advice, tiers) = (game.Get<Advice>(), game.Get<TiersModel>());
        var joys = WatchFirstNextTier();
        var ends = Climb(() =>
        {
            if (!advice.IsAffordable)
            {
                return;
            }

            var tip = advice.Best!;

            if (tip.Unit == null)
            {
                tiers.UpgradeTierLevel(tip.Building.Group);
            }

            tip.Unit?.Buy(spendMoney: true);
        });
        Assert.InRange(ends[^1], 0, 0.85 * Planned.Sum());
        Assert.InRange(Assert.Single(joys), Felt, double.PositiveInfinity);
    }

    /// <summary>Collects what the best thing adds that he can soon pay once his mine has grown: he has saved for it, and wants to feel it.</summary>
    private List<double> WatchFirstNextTier()
    {
        var (tiers, income) = (game.Get<TiersModel>(), game.Get<SoftCurrencyIncomeModel>());
        var gains = new List<double>();
        tiers.OnTierLevelChange.Add(building =>
        {
            if (building == UpgradeGroups.GoldMine && tiers.GetTierLevel(building) == 2)
            {
                var coins = game.Player.Coins + (SecondsToJoy * income.IncomePerSecond);
                gains.Add(game.Get<Assortment>().OffersOf(Line.Gold.Mine)
                    .Where(unit => unit.UpgradeCost <= coins).Max(unit => income.GainOf(unit)) / income.IncomePerMinute);
            }
        });
        return gains;
    }

    /// <returns>The minutes at which the ranks ended, after a 0.</returns>
    private List<double> Climb(Action buy)
    {
        var climber = new Climber(game.Host, game.Root) { IsHelped = true };
        List<double> ends = [0];
        climber.Claimed += claimed =>
        {
            if (claimed.Reward is { Kind: CurrencyType.Soft } coins)
            {
                Assert.True(coins.Quantity >= LeastPrize * game.Get<SoftCurrencyIncomeModel>().TotalPerMinute, claimed.Title);
            }

            if (claimed.Kind.Name == "ReachCoinsPerMinuteMission")
            {
                Assert.All(game.Get<IPrestigeService>().Missions, static mission =>
                    Assert.True(mission.Kind.Name != "PurchaseMission" || mission.Target - mission.Amount <= Errands, mission.Title));
            }
        };
        climber.RankedUp += _ => ends.Add(game.Host.Clock.Time / 60);

        while (ends.Count <= Planned.Length && game.Host.Clock.Time < 3600)
        {
            buy();
            climber.Act();
            game.Host.Step(1 / 30d);
        }

        return ends;
    }
}
