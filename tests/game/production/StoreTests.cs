using Engine.Log;
using Shaftwell.Production;

namespace GameTests.Production;

public sealed class StoreTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly TimedGoldLine line;

    public StoreTests()
    {
        run.Play(6);
        line = new TimedGoldLine(run.Get<EnvironmentModel>());
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void MineGathersOreUpToItsCapacityWhateverTheFrameRate()
    {
        run.Unit(UpgradeTypes.GoldRefineryDumperAmount).SetInitialLevel(0);
        var mine = new MineStats();
        run.Host.Scene.Add(new("Mine") { mine });
        run.Play(0.2);

        var before = mine.Ore;
        run.Play(20, frame: 0.01);
        var fast = mine.Ore - before;
        run.Play(20, frame: 0.1);
        Assert.Equal(20 * mine.OrePerMinute / 60, fast, 0.5);
        Assert.Equal(2 * fast, mine.Ore - before, 2.5);

        run.Play(600);
        Assert.True(mine.ReachedCapacity);
        Assert.Equal((mine.OreCapacity, 0), (mine.Ore, mine.GetAmountWhichCanBeLoaded(ResourceTypes.RawResource)));
        Assert.Equal("160/160", mine.CapacityText);
        Assert.Equal(mine.OreCapacity, mine.RequestResources(1e9, ResourceTypes.RawResource));
        Assert.Equal(0, mine.RequestResources(-5, ResourceTypes.RawResource));
        Assert.Empty(run.Errors);
        Assert.Equal(0, mine.RequestResources(1, ResourceTypes.Gold));
        Assert.Contains("ResourceTypes.Gold is Wrong or not implemented.", run.Errors);
    }

    [Fact]
    public void RefineryRefusesWhatItHasNoRoomForAndTurnsTheRestIntoGold()
    {
        run.Host.Scene.Add(line);
        run.Play(0.2);
        var refinery = line.Refinery;
        refinery.AddResource(refinery.OreCapacity + 1);
        Assert.Equal(0, refinery.Ore);
        Assert.Single(run.Errors);

        refinery.AddResource(refinery.OreCapacity, ResourceTypes.RawResource);
        Assert.True(refinery.ReachedCapacity);
        Assert.False(refinery.CanStartLoading);
        var pours = 0;
        refinery.GoldBarsAddedAction.Add(() => pours++);
        run.Play(40);
        Assert.True(pours > 0);

        refinery.Restart();
        Assert.Equal((0, 0), (refinery.Ore, refinery.GoldBars));
    }

    [Fact]
    public void ExchangePaysForEveryDeliveryAtOnce()
    {
        run.Host.Scene.Add(line);
        run.Play(0.2);
        var player = run.Player;
        var rate = run.Get<EnvironmentModel>().GetAbility(UpgradeTypes.ExchangeRateDiamond);
        var before = player.Coins;

        line.Exchange.AddResource(2.5, ResourceTypes.Diamond);
        line.Exchange.AddResource(0, ResourceTypes.Gold);
        Assert.Equal(2.5 * rate, player.Coins - before, 6);
        Assert.Equal(double.MaxValue, line.Exchange.GetAmountWhichCanBeLoaded(ResourceTypes.Ruby));
        Assert.Equal(0, line.Exchange.RequestResources(1, ResourceTypes.Gold));
        Assert.Equal(LogLevel.Error, run.Lines[^1].Level);
    }

    [Fact]
    public void StocksComeBackWithTheNextGameAndOreOnTheBeltAsGold()
    {
        run.Host.Scene.Add(line);
        run.Play(30);
        run.PlayUntil(() => line.Refinery.Ore > 0 && line.Belt.OreOnItsWay > 0);
        run.Host.Quit();
        var ore = line.Refinery.Ore;
        var gold = line.Refinery.GoldBars + (line.Belt.OreOnItsWay / line.Mine.OreNeededForOneGoldBar);

        using var next = new GameRun(run.Host.DataFolder);
        next.Play(6);
        var again = new TimedGoldLine(next.Get<EnvironmentModel>());
        next.Host.Scene.Add(again);
        Assert.Equal((ore, gold, true), (again.Refinery.Ore, again.Refinery.GoldBars, again.Refinery.HaveSavings));
    }
}
