using Shaftwell.Cameras;

namespace Shaftwell.Scene;

/// <summary>
/// Lets a tower duck while the view follows something behind it: who has bought a lorry wants to see that, and no chimney. It has to have a
/// <see cref="Bounce"/>.
/// </summary>
internal sealed class Ducking : Component, IUpdate
{
    private const float Lowest = 0.16f;
    private const double SecondsDown = 0.2;
    private const double SecondsUp = 0.5;

    private bool ducks;

    /// <summary>From its middle to both sides, and to where it no longer hides the road behind it.</summary>
    public required Vector2 Reach { get; init; }

    public void Update()
    {
        if (ducks == IsInTheWay())
        {
            return;
        }

        ducks = !ducks;
        var bounce = SceneObject.Get<Bounce>()!;
        bounce.Animate("crouch", () => bounce.Crouch, crouch => bounce.Crouch = crouch, ducks ? Lowest : 1)
            .Over(ducks ? SecondsDown : SecondsUp).With(ducks ? Ease.OutQuad : Ease.OutBack);
    }

    private bool IsInTheWay()
    {
        if (CameraPilot.I?.Subject is not { } thing)
        {
            return false;
        }

        var way = thing.WorldPosition - SceneObject.WorldPosition;
        return MathF.Abs(way.X) < Reach.X && way.Z < 0 && -way.Z < Reach.Y;
    }
}
