using System.Numerics;
using Engine;
using Engine.Scene;

namespace Wicker.Views;

/// <summary>Turns its object without end, and can let it run down: rotors, fans, winding wheels.</summary>
public sealed class ConstantGObjectRotator : Component, IUpdate
{
    private bool playing = true;
    private double? slowDownStart;

    /// <summary>Degrees in a second about each of the object's own axes.</summary>
    public Vector3 Velocity { get; init; }

    /// <summary>So many times as fast as usual it turns for now.</summary>
    public float Haste { get; set; } = 1;

    /// <summary>How many seconds it takes to come to rest.</summary>
    public float SlowDownDuration { get; init; } = 3;

    /// <summary>Whether it turns at full speed. Switched off, it runs down.</summary>
    public bool IsOn
    {
        get => playing && slowDownStart == null;
        set
        {
            if (value)
            {
                ResetVelocity();
            }
            else if (IsOn)
            {
                SlowDown(forceStop: false);
            }
        }
    }

    /// <summary>Turns at full speed again.</summary>
    public void ResetVelocity()
    {
        playing = true;
        slowDownStart = null;
    }

    /// <summary>Lets it run down, or stops it at once.</summary>
    public void SlowDown(bool forceStop)
    {
        if (forceStop)
        {
            playing = false;
            return;
        }

        slowDownStart = Host.Current.Clock.Time;
    }

    public void Update()
    {
        if (!playing)
        {
            return;
        }

        var clock = Host.Current.Clock;
        var slowed = slowDownStart is { } start ? (float)(clock.Time - start) / SlowDownDuration : 0;

        if (slowed >= 1)
        {
            playing = false;
            return;
        }

        var turn = Velocity * Haste * (1 - slowed) * clock.Delta * (MathF.PI / 180);
        SceneObject.Rotation = Quaternion.Normalize(
            SceneObject.Rotation * Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z));
    }
}
