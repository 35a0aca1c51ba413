namespace Shaftwell.Scene;

/// <summary>Turns the wheels of a vehicle as far as it has moved, and lets its body bob.</summary>
internal sealed class Driving(SceneObject body, Axle[] axles) : Component, ILateUpdate
{
    private const float LongestStep = 3;
    private const float BobHeight = 0.04f;
    private const float BobLength = 3.7f;

    private Vector3 lastPlace;
    private float bob;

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
            axle.Drive(way);
        }

        bob = (bob + (way / BobLength)) % 1;
        body.Position = new Vector3(0, BobHeight * MathF.Sin(bob * MathF.Tau), 0);
    }

    protected override void SwitchedOn() => lastPlace = SceneObject.WorldPosition;
}
