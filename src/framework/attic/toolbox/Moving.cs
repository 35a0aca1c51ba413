using System.Numerics;
using Engine;
using Engine.Events;
using Engine.Motion;
using Engine.Scene;
using Engine.Time;

namespace Wicker.Toolbox;

/// <summary>Carries its object along a belt, again and again from its beginning.</summary>
public sealed class ConveyerMove : Component
{
    /// <summary>Where the belt ends, as seen from its beginning.</summary>
    public required Vector3 Offset { get; init; }

    /// <summary>Seconds from one end to the other.</summary>
    public required double Time { get; init; }

    protected override void Wake() =>
        SceneObject.AnimatePosition(SceneObject.Position + Offset).Over(Time).With(Ease.Linear).Repeat();
}

/// <summary>Lets its object fall.</summary>
public sealed class CustomGravity : Component, IFixedUpdate
{
    private const float GlobalGravity = -9.81f;

    private float speed;

    /// <summary>1 on earth; with 0 it floats.</summary>
    public float GravityScale { get; init; } = 1;

    public void FixedUpdate()
    {
        const float step = (float)Clock.FixedStep;
        speed += GlobalGravity * GravityScale * step;
        SceneObject.WorldPosition += Vector3.UnitY * (speed * step);
    }
}

/// <summary>Leads its object along a track without end. Several that start together soon spread.</summary>
public sealed class PathFollower : Component
{
    private TrackMotion? motion;

    public required Track Path { get; init; }

    /// <summary>Seconds that one round takes.</summary>
    public required float Duration { get; init; }

    /// <summary>Raised at the end of each round.</summary>
    public Event OnCompleteAction { get; } = new();

    protected override void Start() => Go(Host.Current.Random.NextDouble());

    protected override void SwitchedOn() => Pause(false);

    protected override void SwitchedOff() => Pause(true);

    private void Go(double delay) => motion = SceneObject.Follow(Path, Path.Length / Duration).After(delay).Then(() =>
    {
        OnCompleteAction.Raise();
        Go(0);
    });

    private void Pause(bool isPaused)
    {
        if (motion != null)
        {
            motion.IsPaused = isPaused;
        }
    }
}
