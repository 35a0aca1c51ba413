/*
 * Plays a game with its site, opens the statistics window and compares the texts on its panels
 * with what the site does. The tests tap by visible text, as a player would, and let time pass
 * with Play where views need it to catch up. Read takes the texts of one panel afresh at each call
 * and finds it by its first text, so it throws unless exactly one panel bears that title. Warnings
 * are followed from the signal through the marks to the window they lead to.
 */
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Statistics;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;

namespace GameTests.Statistics;

/// <summary>A player of the fourth rank looks at his site.</summary>
public sealed class StatisticsWindowTests : IDisposable
{
    /// <summary>
    /// The site is needed because figures are checked against vehicles, mines and refineries in the
    /// scene.
    /// </summary>
    private readonly GameRun game = new(hasSite: true);

    public StatisticsWindowTests()
    {
        game.Play(9);
        // The rank is set only after the game has run for 9 seconds, and the tests begin once the
        // button for the window can be seen.
        game.Player.Level = 4;
        game.PlayUntilThereIs("Statistics");
    }

    private EnvironmentModel Units => game.Get<EnvironmentModel>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void FiguresAreWhatTheBuildingsDo()
    {
        Units.GetUnitModel(UpgradeTypes.GoldRefineryDumperAmount)!.Buy(false);
        game.Play(20);
        game.Tap("Statistics");
        // The fourth text on the warehouse panel is the number of vehicles, which must match those
        // in the scene.
        Assert.Equal($"{game.Host.Scene.All<VehicleView>().Count()}", Read("Gold warehouse")[3]);
        var mine = game.Host.Scene.First<MineStats>()!;
        var refinery = game.Host.Scene.First<FactoryStats>()!;
        var (dug, melted) = (0.0, 0.0);

        // 1200 steps of 0.05 seconds make one minute, so the sums can be compared directly with
        // the figures per minute.
        for (var i = 0; i < 60 * 20; i++)
        {
            // Neither may stand still because of the other.
            mine.Ore = 0;
            refinery.AddResource(refinery.OreCapacity - refinery.Ore);
            game.Host.Step(0.05);
            // The mine was emptied before the step, so what it holds now was dug in it, on average
            // 90 / 1200 = 0.075 ore. The refinery was full, so what it lacks was melted, about
            // 0.108.
            dug += mine.Ore;
            melted += refinery.OreCapacity - refinery.Ore;
        }

        Assert.Equal(["Digs", "90 / min", "Store", $"{mine.OreCapacity} ore"], Read("Gold mine")[2..6]);
        Assert.Equal(["Refines", "130 / min", "Store", $"{refinery.OreCapacity} ore"], Read("Gold refinery")[2..6]);
        Assert.Equal(90, dug, 2.0);
        Assert.Equal(130, melted, 6.0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void MineThatIsNotBoughtShowsItsRankUntilItIs()
    {
        game.Tap("Statistics");
        // A locked building shows nothing but its title and the rank that opens it. Once bought,
        // tier and figures take the place of the rank.
        Assert.Equal(["Diamond mine", "RANK 5"], Read("Diamond mine"));
        Buy(UpgradeGroups.DiamondMine);
        Assert.Equal(["Diamond mine", "Tier 1", "Digs"], Read("Diamond mine")[..3]);
    }

    [Fact]
    public void MineForSaleShowsWhatIsMissing()
    {
        game.Tap("Statistics");
        // Each fleet of the gold warehouse has one of the two vehicles asked for. When both have
        // two, the counters go and only the price is left.
        Assert.Equal(["Mini mine", "1/2", "1/2", "10K"], Read("Mini mine"));

        foreach (var fleet in Building.Of(UpgradeGroups.GoldMineWarehouse).Fleets)
        {
            game.Unit(fleet.Amount).Level = 2;
        }

        game.Play(0.5);
        Assert.Equal(["Mini mine", "10K"], Read("Mini mine"));
    }

    [Fact]
    public void TabsAndListFollowEachOther()
    {
        game.Tap("Statistics");
        var tabs = game.Host.Scene.All<StatTabButton>().ToArray();
        var list = game.Host.Scene.All<StatPanelDetector>().Single().SceneObject as ScrollView;

        // What is locked as well: there he reads what opens it.
        game.Tap(tabs[2].Tab);
        game.Play(1);
        Assert.InRange(list!.Scrolled, 0.05f, 0.5f);
        Assert.Equal([false, false, true, false], tabs.Select(tab => tab.IsSelected));
        list.Scrolled = 0;
        Assert.True(tabs[3].IsSelected);
        list.Scrolled = 1;
        Assert.True(tabs[0].IsSelected);
    }

    [Fact]
    public void FullBuildingIsMarkedFromTheDoorToItsPanelUntilItIsUpgraded()
    {
        var transport = game.Get<TransportFullSignal>();
        // Two full departures in a row raise the warehouse alert.
        transport.Dispatch(true, UpgradeGroups.GoldMine);
        transport.Dispatch(true, UpgradeGroups.GoldMine);
        game.Play(0.1);
        Assert.Contains("!", Seen);
        game.Tap("Statistics");
        Assert.True(game.Host.Scene.All<StatTabButton>().First().Tab.HasAlarm);

        // The warning leads to what it asks for.
        game.Tap("Full! Gold mine first");
        // The mark sits on the warehouse, but the tap opens the upgrades of the mine, which the
        // text names as coming first.
        game.Play(1);
        Assert.Equal(UpgradeGroups.GoldMine, game.Get<TiersModel>().CurrentUpgradeGroup);
        game.Close(WindowLayers.All);
        game.Play(1);
        game.Tap("Statistics");
        // With mine and refinery faster, the warehouse itself is what holds the line up, and both
        // text and target change to it.
        Units.GetUnitModel(Line.Gold.Mine.Speed)!.Level += 3;
        Units.GetUnitModel(Line.Gold.Refinery.Speed)!.Level += 3;

        // Otherwise he would be led to the mine's small things first.
        game.Player.Coins = 0;
        game.Play(0.1);
        game.Tap("Full! Upgrade this building");
        Assert.Equal(UpgradeGroups.GoldMineWarehouse, game.Get<TiersModel>().CurrentUpgradeGroup);
        Assert.True(game.IsOpen<TierWindowView>());
        game.Close(WindowLayers.All);
        game.Play(1);
        game.Tap("Statistics");

        // No time is played after the purchase: panel, tab and mark on the screen must all clear
        // at once.
        Units.GetUnitModel(UpgradeTypes.Gold_Lorry_1_Size)!.Buy(false);
        Assert.DoesNotContain(Read("Gold warehouse"), static text => text.StartsWith("Full!"));
        Assert.False(game.Host.Scene.All<StatTabButton>().First().Tab.HasAlarm);
        Assert.DoesNotContain("!", Seen);
    }

    [Fact]
    public void WarningLeadsWhereTheLargeArrowIs()
    {
        // At the second rank the exchange stays as it is.
        game.Player.Level = 2;

        // All that he has left to buy is a larger dumper, which waits for more ore.
        while (game.Get<Assortment>().Offers.FirstOrDefault(static unit => unit.Type != Line.Gold.OreVehicles.Sizes[^1]) is { } offer)
        {
            offer.Level++;
        }

        game.Play(0.4);
        var best = game.Get<Advice>().Best!;
        // The advice now names a building without a unit, the case in which the warning has only
        // the building to go by.
        Assert.Null(best.Unit);
        var transport = game.Get<TransportFullSignal>();
        transport.Dispatch(true, UpgradeGroups.GoldMine);
        transport.Dispatch(true, UpgradeGroups.GoldMine);
        game.Open<StatisticsWindowView>();
        game.Play(1);
        // Both the text to tap and the expected target come from the advice, so the two guides
        // cannot contradict each other.
        game.Tap($"Full! {best.Building.Look.Title} first");
        game.Play(1);
        Assert.Equal(best.Building.Group, game.Get<TiersModel>().CurrentUpgradeGroup);
    }

    private IEnumerable<string> Seen => game.Texts();

    /// <summary>
    /// Sets the flag directly, so neither rank nor price stands in the way, and plays half a second
    /// for the panel to follow.
    /// </summary>
    private void Buy(UpgradeGroups mine)
    {
        game.Get<GameFlowModel>().GetBuilding(mine)!.Bought = true;
        Units.GetUnitModel(UpgradeTypes.Gold_Lorry_1_Size)!.Level++;
        game.Play(0.5);
    }

    /// <summary>All that stands on the panel of a building.</summary>
    private string[] Read(string building) => game.Host.Scene.All<BuildingStatsPanel>()
        .Select(static panel => panel.SceneObject.Texts().ToArray())
        .Single(texts => texts[0] == building);
}
