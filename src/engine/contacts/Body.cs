using System.Numerics;
using Engine.Scene;

namespace Engine.Contacts;

/// <summary>Lets an object fly and fall, for a few props. It comes to rest on level ground.</summary>
public sealed class Body : Component, IFixedUpdate
{
    private const float Gravity = -9.81f;

    /// <summary>Units a second, in the space of its parent.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>How heavily it falls; 0 lets it float.</summary>
    public float GravityScale { get; set; } = 1;

    /// <summary>The height on which it lands, if any.</summary>
    public float? Ground { get; set; }

    /// <summary>The share of its speed that a landing leaves.</summary>
    public float Bounce { get; set; }

    public void FixedUpdate()
    {
        const float step = (float)Time.Clock.FixedStep;
        Velocity += new Vector3(0, Gravity * GravityScale * step, 0);
        var position = SceneObject.Position + Velocity * step;

        if (position.Y < Ground && Velocity.Y < 0)
        {
            position.Y = Ground.Value;
            Velocity = new Vector3(Velocity.X, -Velocity.Y, Velocity.Z) * Bounce;
        }

        SceneObject.Position = position;
    }
}
