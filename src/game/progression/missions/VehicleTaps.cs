using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Progression;

/// <summary>
/// Lets the player tap what drives on the site. While a mission asks him for that, a vehicle below his finger comes before the
/// building behind it.
/// </summary>
public sealed class VehicleTaps : View
{
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IPrestigeService PrestigeService { get; set; } = null!;

    protected override void Wake()
    {
        var nearVehicle = new NearVehicle { IsWanted = AreWanted };
        Host.Current.Pointers.Add(nearVehicle);
        var detector = new ComponentClickDetector3D { DetectionLayers = [Haulage.TapLayer], FindNear = nearVehicle.FindPressed };
        SceneObject.Add(detector);
        SceneObject.Add(new TappingHand(detector));
    }

    private bool AreWanted() =>
        !TutorialService.IsRunning && PrestigeService.Missions.Any(static mission => mission is { IsForHands: true, IsComplete: false });
}
