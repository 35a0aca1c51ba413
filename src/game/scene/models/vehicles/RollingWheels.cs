using System.Numerics;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Turns the wheels of a vehicle as far as it has moved.</summary>
internal sealed class RollingWheels(Axle[] axles) : Component, ILateUpdate
{
    private const float LongestStep = 3;

    private Vector3 lastPlace;

    public void LateUpdate()
    {
        var place = SceneObject.WorldPosition;

        if (place == lastPlace)
        {
            return;
        }

        var way = Vector3.Dot(place - lastPlace, SceneObject.WorldForward);
        lastPlace = place;

        // A jump to the start of the road is no driving.
        if (MathF.Abs(way) > LongestStep)
        {
            return;
        }

        foreach (var axle in axles)
        {
            axle.Roll(way);
        }
    }

    protected override void SwitchedOn() => lastPlace = SceneObject.WorldPosition;
}
