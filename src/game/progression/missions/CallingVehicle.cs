using Shaftwell.Cameras;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Progression;

/// <summary>
/// Takes the player to a vehicle that he can hurry, and along with it. It leaps and honks within golden rings, again and again until he taps it or
/// has had time to.
/// </summary>
public sealed class CallingVehicle(CloseWindowSignal closeWindowSignal)
{
    /// <summary>From how near he sees it: no finger misses it then.</summary>
    private const float Near = 22;

    private const double SecondsOfFlight = 0.8;

    private const int Calls = 3;

    private const double SecondsBetweenCalls = 1.6;

    public void Show()
    {
        var trucks = Host.Current.Scene.All<VehicleView>();

        // Whoever has just tapped all of them is taken to one as well: his tap wants an answer.
        if (trucks.OrderBy(static truck => truck.IsAccelerated).ThenByDescending(static truck => truck.IsDriving).FirstOrDefault() is { } next
            && CameraPilot.I is { } camera)
        {
            // What stands beside the site would go on showing its building.
            closeWindowSignal.Dispatch(WindowLayers.Window);
            CameraLoan.I?.Stay();
            var thing = next.SceneObject.Get<IImproved>()!;
            var ride = Leg.With(() => new Viewpoint(thing.PlaceIn(0), Near), SecondsOfFlight, Calls * SecondsBetweenCalls);
            camera.Fly(ride with { Subject = next.SceneObject });
            Host.Current.Routines.Start(Call(next, thing), next);
        }
    }

    private static IEnumerator<Wait> Call(TruckBase vehicle, IImproved thing)
    {
        yield return CameraPilot.Arrival;
        var cheer = new Cheer();
        Host.Current.Scene.Add(cheer);

        for (var i = 0; i < Calls && !vehicle.IsAccelerated; i++)
        {
            vehicle.Rejoice();
            cheer.Begin(thing, Feast.Small);
            yield return Wait.Seconds(SecondsBetweenCalls);
        }

        cheer.Destroy();
    }
}
