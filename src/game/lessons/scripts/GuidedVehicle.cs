using Engine;
using Engine.Scene;
using Engine.Time;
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
    private const double UnhinderedSeconds = 2;

    private VehicleUpgradedViewPacked? Vehicle =>
        Host.Current.Scene.All<VehicleLevelService>().FirstOrDefault(service => service.VehiclesAmount == fleet)?
            .Vehicles.LastOrDefault() as VehicleUpgradedViewPacked;

    /// <summary>Lets it drive and answer taps well, as soon as it is there.</summary>
    public SceneObject? Lead()
    {
        var vehicle = Vehicle;
        vehicle?.CheckForTutorial(true);
        vehicle?.SetTutorialParameters(Haste, HasteSeconds);
        return vehicle?.SceneObject;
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
        Host.Current.Routines.Start(HinderAgain(vehicle), vehicle);
        return Lead();
    }

    /// <summary>Ends its hurry, so that the player has something to tap.</summary>
    public void SlowDown() => Vehicle?.IsAccelerated = false;

    /// <summary>From now on it is like all others.</summary>
    public void Release() => Vehicle?.SetTutorialParameters(1, 1);

    private static IEnumerator<Wait> HinderAgain(VehicleUpgradedViewPacked vehicle)
    {
        yield return Wait.Seconds(UnhinderedSeconds);
        vehicle.IsIgnoreTriggerTutor = false;
    }
}
