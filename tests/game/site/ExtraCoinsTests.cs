using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Site;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Site;

public sealed class ExtraCoinsTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<double> paid = [];

    public ExtraCoinsTests() => game.Start();

    private IMiningPlayerModel Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void InterestIsPaidWhenItIsBoughtAndThenEveryHalfMinute()
    {
        Place(new Deposit(BonusCoinsPerTime));
        var coins = Player.Coins;
        game.Play(31);
        Assert.Empty(paid);

        // A held price buys several levels, and is paid once.
        Buy(BonusCoinsPerTime);
        game.Play(0.3);
        var unit = Buy(BonusCoinsPerTime);
        game.Play(1);
        Assert.Equal(unit.Ability / 2, Assert.Single(paid), 6);
        game.Play(29);
        Assert.Single(paid);
        game.Play(1);
        Assert.Equal(2, paid.Count);
        Assert.Equal(coins + unit.Ability, Player.Coins, 6);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(BuildingsGroups.DiamondGroup, Diamond_AdditionalCoinsAfterProducingDiamonds)]
    [InlineData(BuildingsGroups.RubyGroup, chance_get_soft_currency_when_refine_ruby)]
    [InlineData(BuildingsGroups.EmeraldGroup, emerald_quick_sales)]
    public void LeftoversOfSomeBatchesAreSoldForTheAmountThatWasBought(BuildingsGroups line, UpgradeTypes type)
    {
        var refinery = GemRefinery.Of(Line.Of(line)!);
        Place(AdditionalCoinsWithProbability.Of(refinery));
        var unit = Buy(type);
        var coins = Player.Coins;

        for (var batch = 0; batch < 2000; batch++)
        {
            refinery.GemsAdded.Raise();
        }

        // Six of 101 throws win.
        Assert.InRange(paid.Count, 80, 160);
        Assert.All(paid, amount => Assert.Equal(unit.Ability, amount));
        Assert.Equal(coins + (paid.Count * unit.Ability), Player.Coins, 0.01);
    }

    [Fact]
    public void MiracleDealPaysTheSameCoinsOnceMore()
    {
        var exchange = new ExchangeStats();
        game.Host.Scene.Add(new("Exchange") { exchange });
        Place(new AdditionalCoinsDuringGoldBarsExchange(exchange));
        exchange.ExchangeToCoins(10, 3);
        Assert.Empty(paid);

        var chance = Buy(GoldMine_Exchange_MiracleDeal).Ability;
        var coins = Player.Coins;

        for (var delivery = 0; delivery < 2000; delivery++)
        {
            exchange.ExchangeToCoins(10, 3);
        }

        Assert.InRange(paid.Count / 2000.0, chance / 200, chance / 50);
        Assert.All(paid, amount => Assert.Equal(30, amount));
        Assert.Equal(coins + (30 * (2000 + paid.Count)), Player.Coins, 0.01);
    }

    [Fact]
    public void MinersFindGemsOnceTheyHaveLearntTo()
    {
        // Nobody gets gems before.
        Player.Level = 4;
        game.Host.Scene.Add(new("Mine") { new HardCurrencyGenerator() });
        var gems = Player.Hard;
        game.Play(3600, frame: 0.3);
        Assert.Equal(gems, Player.Hard);

        var unit = game.Unit(GemsPerTime);

        while (!unit.IsMax)
        {
            unit.Buy(spendMoney: false);
        }

        game.Play(4 * 3600, frame: 0.3);
        var rolls = 4 * 3600 / 15;
        Assert.InRange(Player.Hard - gems, rolls * unit.Ability / 200, rolls * unit.Ability / 33);
    }

    private UnitModel Buy(UpgradeTypes type)
    {
        var unit = game.Unit(type);
        unit.Buy(spendMoney: false);
        return unit;
    }

    private void Place(ExtraCoins extra)
    {
        extra.Paid.Add(paid.Add);
        game.Host.Scene.Add(new SceneObject { extra });
    }
}
