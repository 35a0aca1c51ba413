using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace Shaftwell.Lessons;

/// <summary>A vehicle of which the first lesson speaks. The site holds all vehicles back until that is over.</summary>
/// <param name="fleet">The unit that says how many of its kind there are.</param>
internal sealed class GuidedVehicle(UpgradeTypes fleet)
{
    /// <summary>So much faster a tap makes it, and for so many seconds.</summary>
    private const float Haste = 1.5f;

    private const float HasteSeconds = 5;

    /// <summary>So long no place on the road stops a vehicle that has just been put there.</summary>
    private const double UnhinderedSeconds = 0.5;

    /// <summary>Its speed until the player taps it: slow enough to read first what the guide says.</summary>
    private const float Dawdle = 0.25f;

    /// <summary>Seconds after which it drives as usual. Who never taps gets on as well.</summary>
    private const double Patience = 25;

    private Routine? dawdling;

    private VehicleUpgradedViewPacked? Vehicle =>
        Host.Current.Scene.All<VehicleLevelService>().FirstOrDefault(service => service.VehiclesAmount == fleet)?
            .Vehicles.LastOrDefault() as VehicleUpgradedViewPacked;

    /// <summary>Whether all that it carried has been taken off it.</summary>
    public bool IsEmpty => Vehicle is not { IsLoadedFlag: true };

    /// <summary>Lets it drive and answer taps well, as soon as it is there.</summary>
    public SceneObject? Lead()
    {
        Vehicle?.CheckForTutorial(true);
        AwaitTap();
        return Vehicle?.SceneObject;
    }

    /// <summary>The same, but on its way with a load, or the player would have to wait for a minute.</summary>
    /// <param name="load">What it carries.</param>
    /// <param name="second">Where it is on its road.</param>
    public SceneObject? Send(double load, float second)
    {
        if (Vehicle is not { } vehicle)
        {
            return null;
        }

        vehicle.Load(load);
        vehicle.GoToTimePosition(second);
        vehicle.IsIgnoreTriggerTutor = true;
        vehicle.StartRoutine(HinderAgain(vehicle));
        return Lead();
    }

    /// <summary>Ends its hurry: it dawdles until the player taps it.</summary>
    public void AwaitTap()
    {
        dawdling?.Stop();
        dawdling = Vehicle is { } vehicle ? vehicle.StartRoutine(DawdleAlong(vehicle)) : null;
    }

    /// <summary>From now on it is like all others.</summary>
    public void Release()
    {
        dawdling?.Stop();
        Vehicle?.EndTutorial();
    }

    private static IEnumerator<Wait> DawdleAlong(VehicleUpgradedViewPacked vehicle)
    {
        vehicle.SetTutorialParameters(Haste, HasteSeconds);
        vehicle.DisableAcceleration();
        vehicle.Pace.MoveSpeed = Dawdle;
        var end = Host.Current.Clock.Time + Patience;
        yield return Wait.Until(() => vehicle.IsAccelerated || Host.Current.Clock.Time >= end);
        vehicle.SetTutorialParameters(Haste, HasteSeconds);
    }

    private static IEnumerator<Wait> HinderAgain(VehicleUpgradedViewPacked vehicle)
    {
        yield return Wait.Seconds(UnhinderedSeconds);
        vehicle.IsIgnoreTriggerTutor = false;
    }
}
