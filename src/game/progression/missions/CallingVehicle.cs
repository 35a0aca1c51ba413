using Shaftwell.Cameras;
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
        var trucks = Host.Current.Scene.All<TruckBase>().OfType<IVehicleView>().Cast<TruckBase>();

        if (trucks.Where(static truck => !truck.IsAccelerated).MaxBy(static truck => truck.IsDriving) is { } slow
            && CameraPilot.I is { } camera)
        {
            // What stands beside the site would go on showing its building.
            closeWindowSignal.Dispatch(WindowLayers.Window);
            CameraLoan.I?.Stay();

            // Beside one that drives along the coast he sees no more sea than where the game begins.
            var coast = camera.Home.Spot.Z + ((camera.Home.Size - Near) / camera.Slant);
            var spot = slow.Position with { Z = MathF.Min(slow.Position.Z, coast) };
            camera.Fly(new Leg(new Viewpoint(spot, Near), SecondsOfFlight));
            Host.Current.Routines.Start(Call(slow), slow);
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
