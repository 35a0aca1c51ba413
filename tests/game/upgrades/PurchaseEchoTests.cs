using System.Numerics;
using Engine.Canvas;
using Engine.Picture;
using Player;
using Shaftwell;
using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;

namespace GameTests.Upgrades;

public sealed class PurchaseEchoTests : IDisposable
{
    private readonly GameRun game =
        new(hasSite: true, bought: OwnedMines.All, player: """{"Level":12,"Soft":5e7,"Hard":300}""");

    private IReadOnlyList<Element> Signs =>
        [.. game.Host.Scene.All<HUDCountingView>().Select(static sign => sign.SceneObject.Children.OfType<Element>().Single())];

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhoGoesOnBuyingBesideTheSiteSeesOneSignThatCounts()
    {
        game.Play(8);
        Buy(UpgradeTypes.GoldMineExcavatorBw, levels: 2);
        var sign = Assert.Single(Signs);
        Assert.Equal("+9K ore / min", ((Label)sign).Text);
        Buy(UpgradeTypes.GemsPerTime, levels: 1);
        Assert.Same(sign, Assert.Single(Signs));
        Assert.Equal("+0.5% gem chance", ((Label)sign).Text);
        game.Play(2);
        Assert.Empty(Signs);
    }

    [Fact]
    public void AnswerIsSeenBesideTheWindow()
    {
        game.Play(8);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldRefinery);
        game.Play(3);
        Buy(UpgradeTypes.GoldRefineryGoldBar, levels: 1);
        game.Play(0.3);
        Assert.True(FreeCanvas.BesideWindow.Covers(Area.Of(Assert.Single(Signs)).Centre));

        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(0.25);
        Assert.Empty(Signs);
    }

    [Fact]
    public void OneSignIsReadAtATime()
    {
        game.Play(8);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(3);
        Buy(UpgradeTypes.GoldMineExcavatorBw, levels: 3);
        Buy(UpgradeTypes.GoldMineLargeMine, levels: 3);
        game.Play(0.1);
        Assert.Contains("ore", ((Label)Assert.Single(Signs)).Text);
        Assert.All(
            game.Host.Scene.All<ConeUpgrade3DButton>().Where(static arrow => arrow is { IsDisplaying: true, IsUrgent: true }),
            static arrow => Assert.Equal(0, ((WorldPin)arrow.SceneObject.Parent!).Alpha));
    }

    /// <summary>They drive below the counters, the mission and the window while the player reads what they bring.</summary>
    [Theory]
    [InlineData(800, 1280)]
    [InlineData(1280, 720)]
    public void SignOfAVehicleIsWholeWhereverThatDrives(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMineWarehouse);
        var mission = game.Get<IPrestigeService>().Missions[0];
        mission.Validate(mission.Target, append: false);
        game.Play(2);
        var buttons = game.Host.Scene.All<GivesWay>().Select(static sign => sign.SceneObject)
            .Where(static sign => sign is CloseButton or { Parent: HudButtons, IsActive: true }).ToList();
        var free = game.Get<IMiningWindowService>().FreeSite;

        foreach (var corner in (ReadOnlySpan<Vector2>)[new(0, 0), new(0, 1), new(1, 0), new(1, 1)])
        {
            var begin = new Vector2(0.3f, 0.3f);
            var sign = (HUDIncomeView)game.Get<IHUDService>().GetElement("income_gain", PlaceSeenAt(begin))!;
            sign.Add(1e9);

            for (var way = 0f; way < 1; way += 0.1f)
            {
                sign.MoveTo(PlaceSeenAt(Vector2.Lerp(begin, corner, way)));
                game.Play(0.04);
                var area = Area.Of(Assert.Single(Signs));
                Assert.Equal(Vector2.Zero, area.WayInto(free));
                Assert.All(buttons, button => Assert.Equal(0, Area.Of(button).Common(area)));
            }

            sign.Leave();
        }
    }

    /// <summary>A thing that nobody answers for would be bought without joy.</summary>
    [Fact]
    public void EverythingThatIsSoldIsAnsweredOnTheSite()
    {
        game.Play(8);
        var units = game.Get<EnvironmentModel>();
        var silent = new List<UpgradeTypes>();

        foreach (var unit in Building.All.SelectMany(static building => building.Upgrades).Select(kind => units.GetUnitModel(kind.Type)!))
        {
            unit.Buy(spendMoney: false);
            game.Play(0.05);

            if (Signs.Count == 0)
            {
                silent.Add(unit.Type);
            }

            game.Play(1.9);
        }

        Assert.Empty(silent);
    }

    /// <summary>Gains that belong to vehicles, stores or machines must not pile up over a roof.</summary>
    [Fact]
    public void HouseAnswersOnlyForWhatIsDoneInIt()
    {
        game.Play(8);
        var units = game.Get<EnvironmentModel>();
        var things = game.Host.Scene.All<IImproved>().ToList();
        var ofHouses = Building.All.SelectMany(static building => building.Upgrades)
            .Where(kind => things.Where(thing => thing.IsImprovedBy(units.GetUnitModel(kind.Type)!)).All(thing => thing is IUpgradedBuilding))
            .Select(static kind => kind.Type);
        Assert.Equal(
            [
                .. Line.All.SelectMany(static line => line == Line.Gold
                    ? [line.Refinery.Leftovers]
                    : new[] { line.Refinery.Speed, line.Refinery.Leftovers, line.Refinery.OrePerProduct }),
                UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount,
                UpgradeTypes.ExchangeCoinsTrading,
                UpgradeTypes.BonusCoinsPerTime,
                UpgradeTypes.GoldMine_Exchange_MiracleDeal,
            ],
            ofHouses.Append(UpgradeTypes.None).ToHashSet());
    }

    [Fact]
    public void FleetIsAnsweredByOneVehicleWhereverItDrives()
    {
        game.Play(8);
        Buy(UpgradeTypes.GoldRefineryDumpersMovingSpeed, levels: 1);
        var sign = Assert.Single(Signs);
        game.Play(0.4);
        Buy(UpgradeTypes.GoldRefineryDumpersMovingSpeed, levels: 1);
        Assert.Same(sign, Assert.Single(Signs));
        var pin = (WorldPin)sign.Parent!;
        Assert.Contains(game.Host.Scene.All<TruckBase>(), truck => Vector3.Distance(truck.Position, pin.Spot) < 6);
    }

    [Fact]
    public void ArrowsStandBesidePlatesAndNewsAbove()
    {
        game.Play(9);
        var arrows = game.Host.Scene.All<ConeUpgrade3DButton>().Where(static arrow => arrow.IsDisplaying).ToList();
        var plates = game.Host.Scene.All().OfType<StorePlate>().ToList();
        Assert.NotEmpty(plates);
        Assert.All(arrows, arrow => Assert.All(
            plates, plate => Assert.Equal(0, Area.Of(arrow.SceneObject).Common(Area.Of(plate)))));

        foreach (var type in (UpgradeTypes[])[
            UpgradeTypes.GoldRefineryGoldBar, UpgradeTypes.Diamond_Refinery_DiamondsProductionSpeed,
            UpgradeTypes.ruby_mining_speed, UpgradeTypes.emerald_excavator_mining_speed])
        {
            var unit = game.Get<EnvironmentModel>().GetUnitModel(type)!;
            var thing = game.Host.Scene.All<IImproved>().First(thing => thing.IsImprovedBy(unit));
            CameraMovementByFingerInsideBounds.I!.ShowInMiddle(thing.Top, 1000);
            game.Play(1);
            Buy(type, levels: 2);
            game.Play(0.4);
            var sign = Area.Of(Assert.Single(Signs));
            Assert.All(
                plates.Where(static plate => Area.Of(plate).WayInto(FreeCanvas.BetweenBars) == Vector2.Zero),
                plate => Assert.Equal((0, 1), (Area.Of(plate).Common(sign), ((WorldPin)plate.Parent!).Alpha)));
            Assert.All(
                arrows.Where(arrow => Area.Of(arrow.SceneObject).Common(sign) > 0),
                static arrow => Assert.Equal(0, ((WorldPin)arrow.SceneObject.Parent!).Alpha));
            game.Play(2);
        }
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(2560, 1080)]
    [InlineData(540, 960)]
    public void SignsStandBesideTheButtonsOfTheScreen(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(10);
        var buttons = game.Host.Scene.All().OfType<DealButton>().Where(static button => button.IsOffered)
            .Select(static button => Area.Of(button.Control.SceneObject)).ToList();
        var signs = game.Host.Scene.All<GivesWay>().Select(static sign => sign.SceneObject)
            .Where(static sign => sign.Parent is WorldPin && sign.IsActive).ToList();
        Assert.NotEmpty(buttons);
        Assert.NotEmpty(signs);
        Assert.All(signs, sign => Assert.All(buttons, button => Assert.Equal(0, Area.Of(sign).Common(button))));
    }

    [Theory]
    [InlineData(0.02f, 0.5f)]
    [InlineData(0.98f, 0.5f)]
    [InlineData(0.5f, 0.13f)]
    public void NewsAtTheEdgeOfTheScreenIsNotCutOff(float x, float y)
    {
        game.Play(8);
        game.Get<IHUDService>().GetElement("upgrade_gain", PlaceSeenAt(new Vector2(x, y)))!.SetText("+216 ore / min");
        game.Play(0.4);
        var (sign, end) = (Area.Of(Assert.Single(Signs)), game.Host.Canvas.Size / 2);
        Assert.True(sign.Low.X > -end.X && sign.High.X < end.X - 170 && sign.High.Y < end.Y - 180, $"{sign} leaves {end}");
    }

    private static Vector3 PlaceSeenAt(Vector2 share)
    {
        var ray = Camera.Main!.RayThroughShare(share);
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }

    private void Buy(UpgradeTypes type, int levels)
    {
        for (var i = 0; i < levels; i++)
        {
            game.Get<EnvironmentModel>().GetUnitModel(type)!.Buy(spendMoney: false);
            game.Play(0.1);
        }
    }
}
