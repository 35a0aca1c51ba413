using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class VehicleTests : IDisposable
{
    private readonly Site site = new();
    private readonly VehicleUpgradedViewPacked dumper;

    public VehicleTests()
    {
        var line = site.Open(Line.Gold.OreVehicles, new Store(), new Store());
        site.Run(0.1);
        dumper = (VehicleUpgradedViewPacked)line.Spawner.Vehicles[0];
        dumper.GoToTimePosition(4);
    }

    public void Dispose() => site.Dispose();

    [Fact]
    public void ItsNumberNeverStandsOnItsHead()
    {
        site.Run(0.1);
        Assert.True(dumper.SceneObject.WorldForward.Z < 0.9f);
        Assert.Equal(1, dumper.Model!.Find("Body/Number")!.WorldForward.Z, 0.01f);
    }

    [Fact]
    public void TapMakesItHurryForAWhileAndCountsOnce()
    {
        var uses = 0;
        dumper.Pace.AccelerationVisuallyNoticeable.Add(() => uses++);
        var income = site.Get<SoftCurrencyIncomeModel>();
        var before = income.IncomePerMinuteWithShortBoost;
        dumper.Pace.AccelerationSpeed = 3;
        dumper.OnTap();
        Assert.Equal(1, uses);
        Assert.True(dumper.IsAccelerated);
        Assert.True(income.IncomePerMinuteWithShortBoost > before);
        dumper.OnTap();
        site.Run(1.4);
        Assert.True(dumper.IsAccelerated);
        site.Run(0.2);
        Assert.False(dumper.IsAccelerated);
        Assert.Equal(1, uses);
    }

    [Fact]
    public void SpeedsFollowTheUnitAndTheTutorial()
    {
        var unit = site.Unit(UpgradeTypes.GoldRefineryDumpersMovingSpeed);
        Assert.Equal(unit.Ability, dumper.Pace.MoveSpeed, 1e-5);
        Assert.Equal(unit.MaxAbility * 1.5, dumper.Pace.AccelerationSpeed, 1e-5);
        unit.Level++;
        Assert.Equal(unit.Ability, dumper.Pace.MoveSpeed, 1e-5);
        dumper.SetTutorialParameters(1.5f, 5);
        Assert.Equal(unit.MaxAbility * 1.5 * 1.5, dumper.Pace.AccelerationSpeed, 1e-5);
        Assert.Equal(5, dumper.Pace.AccelerationDuration);
        dumper.EndTutorial();
        Assert.Equal(unit.MaxAbility * 1.5, dumper.Pace.AccelerationSpeed, 1e-5);
        Assert.Equal(site.Unit(UpgradeTypes.DumperAccelerationDuration).Ability, dumper.Pace.AccelerationDuration, 1e-5);
    }

    [Fact]
    public void CapacityIsWholeAndFollowsTheUnitOfTheVehicle()
    {
        var before = dumper.Capacity;
        site.Unit(UpgradeTypes.Gold_Dumper_2_Size).Level++;
        site.Run(0.1);
        Assert.Equal(before, dumper.Capacity);

        var unit = site.Unit(UpgradeTypes.Gold_Dumper_1_Size);
        unit.Level++;
        site.Run(0.1);
        Assert.True(dumper.Capacity > before);
        Assert.Equal(Math.Truncate(unit.Ability), dumper.Capacity);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.05, 1, 0.353f)]
    [InlineData(1, 1, 0.415f)]
    [InlineData(5, 5, 0.675f)]
    [InlineData(10, 10, 1)]
    public void GoodsShowHowMuchThereIs(double amount, int pieces, float height)
    {
        var goods = new SceneObject();

        for (var i = 0; i < 10; i++)
        {
            goods.Add(new SceneObject());
        }

        var cargo = new VehicleCargo(goods, CargoVisual.Multiple) { Capacity = 10, Amount = amount };
        var heap = new VehicleCargo(goods) { Capacity = 10, Amount = amount };
        Assert.Equal(amount > 0, goods.Active);
        Assert.Equal(pieces, goods.Children.Count(piece => piece.Active));
        Assert.Equal(height, goods.Scale.Y, 0.001f);

        // A heap gets smaller all the time while it slides out.
        heap.ShowMoved(-amount, 0.5f);
        Assert.Equal(height / 2, goods.Scale.Y, 0.001f);

        // What somebody takes off is seen no more, but still counts.
        cargo.ShowMoved(-amount, 1);
        Assert.Equal((amount, false), (cargo.Amount, goods.Active));
        cargo.Amount -= 12;
        Assert.Equal((0, false), (cargo.Amount, goods.Active));
    }

    [Fact]
    public void LatestModelWinsAndTheVehicleCanAlwaysBeTapped()
    {
        dumper.SetVisualIndex(2);
        site.Run(0.7);
        dumper.SetVisualIndex(99);
        dumper.SetVisualIndex(3);
        site.Run(3);
        var models = dumper.SceneObject.Find("Carriage")!.Children.OfType<Shaftwell.Scene.Dumper>().ToList();
        Assert.Equal(1, Assert.Single(models).Scale.Y);
        Assert.True(dumper.SceneObject.Find("Body")!.IsActive);
    }
}
