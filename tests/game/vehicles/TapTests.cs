using System.Numerics;
using Engine.Contacts;
using Engine.Input;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Cameras;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class TapTests : IDisposable
{
    private readonly GameRun game = GameRun.OfRichPlayer();

    public void Dispose() => game.Dispose();

    /// <summary>Whether it drives, hurries already or is being served.</summary>
    [Fact]
    public void EveryVehicleLeapsInTheFrameOfATap()
    {
        game.Play(12);
        var deaf = new List<string>();

        foreach (var vehicle in game.Host.Scene.All<VehicleService>().Select(static all => all.Vehicles[0]))
        {
            foreach (var state in new[] { "drives", "hurries", "is served" })
            {
                vehicle.LoadUnloadPause(state == "is served");
                CameraMovementByFingerInsideBounds.I!.ShowInMiddle(vehicle.Position, 1000);
                game.Play(0.6);
                game.Tap(vehicle.SceneObject.GetAllBelow<BoxCollider>().Single(static box => !box.IsTrigger));

                if (vehicle.Carriage.Position.Y <= 0)
                {
                    deaf.Add($"{vehicle.SceneObject.Parent!.Parent!.Name} while it {state}");
                }
            }

            vehicle.LoadUnloadPause(false);
        }

        Assert.Empty(deaf);
    }

    /// <summary>It has driven on while the player aimed, and he goes after it. But whatever he taps there keeps its tap.</summary>
    [Fact]
    public void TapBesideVehicleHurriesIt()
    {
        game.Play(9);
        var vehicle = game.Host.Scene.All<VehicleView>().Last(static vehicle => vehicle.CanHurry);
        Tap(new Vector2(40, -30));
        Assert.True(vehicle.IsAccelerated);

        vehicle.DisableAcceleration();
        var toy = new SceneObject("Toy") { new TappedBuilding("Toy", Sounds.ToyTap, new Vector3(60)) };
        toy.Position = vehicle.Position;
        game.Host.Scene.Add(toy);
        Tap(new Vector2(40, -30));
        Assert.False(vehicle.IsAccelerated);

        // Whoever is asked to tap vehicles means them also there.
        game.Player.Level = 3;
        game.Get<IPrestigeService>().RecreateMissionsForLevel();
        Tap(new Vector2(20, -15));
        Assert.True(vehicle.IsAccelerated);

        // He taps where he has just seen it.
        vehicle.DisableAcceleration();
        var wayBack = Camera.Main!.ToScreen(vehicle.SceneObject.Get<IImproved>()!.PlaceIn(-0.8)) - Camera.Main.ToScreen(vehicle.Position);
        Tap(wayBack);
        Assert.True(vehicle.IsAccelerated);

        // And as long as he goes from one to the next, a bad miss is none of the building either.
        var wayAhead = -100 * Vector2.Normalize(wayBack);
        vehicle.DisableAcceleration();
        Tap(wayAhead);
        Assert.True(vehicle.IsAccelerated);
        vehicle.DisableAcceleration();
        game.Play(6);
        Tap(wayAhead);
        Assert.False(vehicle.IsAccelerated);

        void Tap(Vector2 beside)
        {
            CameraMovementByFingerInsideBounds.I!.ShowInMiddle(vehicle.Position, 1000);
            game.Play(0.6);
            game.Host.Input.MoveMouse(Camera.Main!.ToScreen(vehicle.Position) + beside);
            Assert.False(game.Host.Scene.All<ComponentClickDetector3D>().Single().IsOverTarget);
            game.Host.Input.Press(Key.MouseLeft);
            game.Play(0.05);
            game.Host.Input.MoveMouse(game.Host.Input.MousePosition + new Vector2(25, 0));
            game.Play(0.05);
            game.Host.Input.Release(Key.MouseLeft);
            game.Play(0.05);
        }
    }

    [Fact]
    public void VehicleThatIsServedTellsWhyItCannotHurry()
    {
        game.Play(9);
        var stop = game.Host.Scene.All<SupplyTriggerBase>().First(static stop => stop.Vehicle != null);
        game.Play(0.1);
        stop.Vehicle!.OnTap();
        stop.Vehicle.OnTap();
        game.Play(0.2);
        Assert.False(stop.Vehicle.IsAccelerated);
        var answer = Assert.Single(game.Host.Scene.All<HUDGainView>()).SceneObject.Children.OfType<NewsPlate>().Single();
        Assert.Matches(stop.SupplyAction == SupplyAction.Load ? @"^Loading .+ \d+s$" : @"^Unloading .+ \d+s$", answer.Text);
    }

    /// <summary>The ore of the diamond mine comes in heaps, and nobody can tell him when the next one does.</summary>
    [Fact]
    public void VehicleThatWaitsForOreSaysThatThisIsStillDug()
    {
        game.Play(9);
        var stop = game.Host.Scene.All<SupplyTriggerBase>().Single(static stop => stop.WaitsForGoods);
        game.PlayUntil(() => stop is { LacksGoods: true, Vehicle: not null });
        stop.Vehicle!.OnTap();
        game.Play(0.2);
        Assert.StartsWith("Digging ", Assert.Single(game.Host.Scene.All<HUDGainView>()).SceneObject.Children.OfType<NewsPlate>().Single().Text);
    }
}
