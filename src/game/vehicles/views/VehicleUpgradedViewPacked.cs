namespace Shaftwell.Vehicles;

/// <summary>A vehicle of a fleet. The tutorial can change how it hurries.</summary>
public sealed class VehicleUpgradedViewPacked : VehicleView
{
    private RouteFollowerValuesBalancer Balancer => SceneObject.Get<RouteFollowerValuesBalancer>()!;

    /// <inheritdoc cref="RouteFollowerValuesBalancer.SetTutorialParameters"/>
    public void SetTutorialParameters(float speedFactor, float accelerationDuration) =>
        Balancer.SetTutorialParameters(speedFactor, accelerationDuration);

    /// <inheritdoc cref="RouteFollowerValuesBalancer.EndTutorial"/>
    public void EndTutorial() => Balancer.EndTutorial();
}
