using System.Numerics;
using Engine.Canvas;
using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class TrafficTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true);

    public TrafficTests() => game.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void FiveDumpersAndFiveLorriesKeepGoingAndAreAllServed()
    {
        SetLevel(UpgradeTypes.GoldRefineryDumperAmount, 5);
        SetLevel(UpgradeTypes.ExchangeLorriesAmount, 5);
        SetLevel(UpgradeTypes.Gold_Dumper_4_Size, 9);
        SetLevel(UpgradeTypes.Gold_Dumper_5_Size, 4);
        SetLevel(UpgradeTypes.GoldMineExcavatorBw, 6);
        SetLevel(UpgradeTypes.GoldRefineryGoldBar, 6);
        SetLevel(UpgradeTypes.GoldMineLargeMine, 7);
        SetLevel(UpgradeTypes.GoldRefineryFactoryExpantion, 7);
        game.Play(90, 0.02);
        List<DriversLog> logs = [.. game.Host.Scene.All<VehicleView>().Select(vehicle => new DriversLog(vehicle))];
        Assert.Equal(10, logs.Count);

        for (var second = 0; second < 600; second++)
        {
            game.Play(1, 0.02);
            logs.ForEach(log => log.Write());
        }

        Assert.All(logs, log => Assert.InRange(log.LongestStand, 1, 15));
        Assert.All(logs, log => Assert.InRange(log.Trips, 8, 40));
        Assert.Empty(game.Errors);
    }

    /// <summary>A new lorry comes onto the road close behind the one that has just been unloaded.</summary>
    [Fact]
    public void LorriesShareTheRoadEvenlySoonAfterOneWasBought()
    {
        SetLevel(UpgradeTypes.GoldMineExcavatorBw, 6);
        SetLevel(UpgradeTypes.GoldRefineryGoldBar, 6);
        SetLevel(UpgradeTypes.GoldMineLargeMine, 6);
        SetLevel(UpgradeTypes.GoldRefineryFactoryExpantion, 6);
        SetLevel(UpgradeTypes.GoldRefineryDumperAmount, 3);
        SetLevel(UpgradeTypes.Gold_Lorry_1_Size, 2);
        var arrivals = new List<double>();
        game.Host.Scene.First<ExchangeStats>()!.CoinsExchanged.Add(_ => arrivals.Add(game.Host.Clock.Time));
        game.PlayUntil(() => arrivals.Count == 2);
        game.Unit(UpgradeTypes.ExchangeLorriesAmount).Buy(spendMoney: false);

        for (var purchase = 0; purchase < 12; purchase++)
        {
            game.Play(4);
            game.Unit(UpgradeTypes.Gold_Dumper_1_Size).Buy(spendMoney: false);
        }

        // By then the last purchase hurries nobody any more.
        game.Play(15);
        arrivals.Clear();
        game.Play(80);
        Assert.All(arrivals.Zip(arrivals.Skip(1), static (one, next) => next - one), static pause => Assert.InRange(pause, 10, 16));
    }

    [Theory]
    [InlineData("lorry_loading_speed", true)]
    [InlineData("lorry_unloading_speed", false)]
    public void LorryUpgradeShortensTheTransferThatItNames(string key, bool isLoading)
    {
        var places = game.Host.Scene.All<SupplyTriggerBase>().ToList();
        var load = places.Single(place => place.ResourceType == ResourceTypes.RefinedResource);
        var unload = places.Single(place => place.ResourceType == ResourceTypes.Gold);
        Assert.Equal((SupplyAction.Load, SupplyAction.Unload), (load.SupplyAction, unload.SupplyAction));
        var (loading, unloading) = (load.SupplyDuration, unload.SupplyDuration);

        game.Get<EnvironmentModel>().GetRegister(UnitModelVariations.Upgradable)[key].Level++;
        Assert.Equal(isLoading, load.SupplyDuration < loading);
        Assert.Equal(!isLoading, unload.SupplyDuration < unloading);
    }

    /// <summary>Windows hide rings and show them again.</summary>
    [Fact]
    public void RingIsSeenOnlyWhereAVehicleIsServed()
    {
        game.Host.Screen.Resize(720, 1280);
        game.OpenBuilding(UpgradeGroups.Exchange).Play(4);
        game.Close(WindowLayers.Window);
        game.Play(2);
        var idle = game.Host.Scene.All<SupplyTriggerBase>().Where(static place => place.Vehicle == null)
            .Select(static place => place.LoaderUiLocation.WorldPosition).ToList();
        var rings = game.Host.Scene.All<HUDRadialProgressbarView>().Select(static view => (WorldPin)view.SceneObject)
            .Where(pin => idle.Contains(pin.Spot)).ToList();
        Assert.NotEmpty(rings);
        Assert.All(rings, static pin => Assert.Equal(0, pin.Alpha * pin.Children.OfType<Ring>().Single().Alpha));
    }

    [Fact]
    public void TapIsAnsweredInItsFrameAndTheEndOfADragIsNone()
    {
        var lorry = game.Host.Scene.All<VehicleUpgradedViewPacked>()
            .First(vehicle => vehicle.VehicleType == VehicleType.Lorry);
        lorry.GoToTimePosition(5);
        var input = game.Host.Input;
        input.TouchDown(0, PointOf(lorry) + new Vector2(150, 200));
        game.Host.Step(0.02);

        // The land moves with the finger, so the finger follows the lorry until it has it.
        for (var i = 0; i < 40; i++)
        {
            input.TouchMove(0, PointOf(lorry));
            game.Host.Step(0.02);
        }

        input.TouchUp(0);
        game.Host.Step(0.02);
        Assert.False(lorry.IsAccelerated);

        input.TouchDown(0, PointOf(lorry));
        input.TouchUp(0);
        game.Host.Step(0.02);
        Assert.False(lorry.IsAccelerated);
        game.Host.Step(0.02);
        Assert.True(lorry.IsAccelerated);
    }

    private static Vector2 PointOf(VehicleView vehicle) => Camera.Main!.ToScreen(vehicle.Position);

    private void SetLevel(UpgradeTypes type, int level) =>
        game.Unit(type).Level = level;

    private sealed class DriversLog(VehicleView vehicle)
    {
        private bool wasLoaded = vehicle.IsLoadedFlag;
        private int stand;

        public int Trips { get; private set; }

        public int LongestStand { get; private set; }

        public void Write()
        {
            stand = vehicle.IsDriving ? 0 : stand + 1;
            LongestStand = Math.Max(LongestStand, stand);
            Trips += wasLoaded && !vehicle.IsLoadedFlag ? 1 : 0;
            wasLoaded = vehicle.IsLoadedFlag;
        }
    }
}
