using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle of a fleet: its accelerations count for missions, and the tutorial can change them.</summary>
public sealed class VehicleUpgradedViewPacked : VehicleView
{
    [Inject] public ITriggerService TriggerService { get; set; } = null!;

    public VehicleType VehicleType => Balancer.VehicleMineType.Vehicle;

    private RouteFollowerValuesBalancer Balancer => SceneObject.Get<RouteFollowerValuesBalancer>()!;

    /// <inheritdoc cref="RouteFollowerValuesBalancer.SetTutorialParameters"/>
    public void SetTutorialParameters(float speedFactor, float accelerationDuration) =>
        Balancer.SetTutorialParameters(speedFactor, accelerationDuration);

    /// <inheritdoc cref="RouteFollowerValuesBalancer.EndTutorial"/>
    public void EndTutorial() => Balancer.EndTutorial();

    protected override void Wake()
    {
        base.Wake();
        Pace.AccelerationVisuallyNoticeable.Add(OnAccelerationVisuallyNoticeable);
    }

    private void OnAccelerationVisuallyNoticeable() =>
        TriggerService.Track(TriggerType.Use, VehicleType.ToString());
}
