using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>
/// Shows the player what he buys in a building's window as soon as it comes, from near, in the middle of what windows, buttons and
/// signs leave free: on an upright screen the window sinks for that. It goes along with a new vehicle for a while, and if a rank is won it shows
/// the whole site. Then the view goes back.
/// </summary>
public sealed class ArrivalSight : StartedView
{
    private const double SecondsToGo = 0.25;
    private const double SecondsToLook = 3;

    /// <summary>It stays at the greatest change of a tier for so long at least, and then goes on to all of it.</summary>
    private const double SecondsToBuild = 2.3;
    private const double SecondsToGoOn = 0.5;
    private const double SecondsBack = 0.6;

    /// <summary>So long a new vehicle has the view, whatever the player buys next: by then it has come down and sets off.</summary>
    private const double SecondsToGreet = 2.4;

    /// <summary>So long a sunken window leaves all of the screen to what has come.</summary>
    private const double SecondsForHouse = 3.4;
    private const double SecondsForHouseAndMachines = 4.6;
    private const double SecondsForVehicle = 3.2;
    private const double SecondsForTriumph = 2.6;
    private const double SecondsForRank = 3;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;
    [Inject] public NewVehicleSignal NewVehicleSignal { get; set; } = null!;
    [Inject] public RankWonSignal RankWonSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether a warehouse is about to get its next house, which comes after the vehicle that has brought it.</summary>
    private static bool IsHouseComing => Host.Current.Scene.AllRunning<UpgradedBuilding>().Any(static house => house.IsBeingBuilt);

    protected override void InitHandler()
    {
        Follow(ArrivalSignal, things => Greet(
            things.Count > 1 ? SecondsForHouseAndMachines : SecondsForHouse,
            close => things.Select((thing, index) => Leg.Exactly(
                close.Of(thing),
                index == 0 ? SecondsToGo : SecondsToGoOn,
                index == things.Count - 1 ? SecondsToLook : SecondsToBuild) with
            {
                // On a slow machine it takes longer to build, and its name would go unread.
                Lasts = static () => IsHouseComing || HUDNewsView.IsAnySeen,
            })));
        Follow(NewVehicleSignal, (vehicle, extent) =>
        {
            var height = Balloons.HeightFor(vehicle.SceneObject.Get<IVehicleView>()!.VehicleIndex);
            Greet(SecondsForVehicle, close =>
            [
                Leg.With(() => close.Of(extent.At(vehicle.PlaceIn(0)), height), SecondsToGo, SecondsToLook) with
                {
                    Holds = SecondsToGreet,
                    Subject = vehicle.SceneObject,
                },
            ]);
        });
        Follow(RankWonSignal, () =>
        {
            // Whoever holds a price goes on looking at what he buys.
            if (WindowService.TierWindow is { Sheet.IsNeeded: false })
            {
                Greet(SecondsForRank, static close => [Leg.Exactly(close.WholeSite, SecondsToGo, SecondsToLook)], keepsTaps: true);
            }
        });
    }

    /// <summary>Gives the whole screen for a moment to something that has become better, of which he may buy more.</summary>
    internal void Show(IImproved thing)
    {
        var extent = CloseView.Measure(thing);
        Greet(
            SecondsForTriumph,
            close =>
            [
                Leg.With(() => close.Of(extent.At(thing.PlaceIn(0))), SecondsToGo, SecondsToLook) with { Subject = thing.SceneObject },
            ],
            keepsTaps: true);
    }

    private void Greet(double seconds, Func<CloseView, IEnumerable<Leg>> findWay, bool keepsTaps = false)
    {
        if (WindowService.TierWindow is { IsLeaving: false } window && CameraPilot.I is { } camera)
        {
            var (back, end) = (Leg.Exactly(camera.Ahead, SecondsBack), Now + seconds);
            window.Sheet.Sink(() => Now >= end && !IsHouseComing, GoBack, keepsTaps);
            camera.Fly([.. findWay(new CloseView(camera, WindowService)), back]);

            void GoBack()
            {
                if (camera.IsOn(back))
                {
                    camera.Fly(back);
                }
            }
        }
    }
}
