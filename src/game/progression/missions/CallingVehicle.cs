using Shaftwell.Cameras;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Progression;

/// <summary>
/// Takes the player to a vehicle that he can hurry. When the view arrives it leaps and honks within golden rings, again and again until he
/// taps it or has had time to.
/// </summary>
public sealed class CallingVehicle(CloseWindowSignal closeWindowSignal, IHUDService hudService)
{
    /// <summary>From how near he sees it. It drives on, and has to stay in sight.</summary>
    private const float Near = 42;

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

            // Beside one that drives along the coast he sees no more sea than where the game begins.
            var coast = camera.Home.Spot.Z + ((camera.Home.Size - Near) / camera.Slant);
            var place = next.SceneObject.Get<IImproved>()!.PlaceIn(SecondsOfFlight);
            var spot = new Vector3(place.X, next.Position.Y, MathF.Min(place.Z, coast));
            camera.Fly(new Leg(new Viewpoint(spot, Near), SecondsOfFlight));
            Host.Current.Routines.Start(Call(next), next);
        }
    }

    private IEnumerator<Wait> Call(TruckBase vehicle)
    {
        yield return Wait.Seconds(SecondsOfFlight);

        for (var i = 0; i < Calls && !vehicle.IsAccelerated; i++)
        {
            vehicle.Rejoice();
            hudService.GetElement("news", vehicle.Top)?.SetText("");
            yield return Wait.Seconds(SecondsBetweenCalls);
        }
    }
}
