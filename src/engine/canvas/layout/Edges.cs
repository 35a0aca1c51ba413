using System.Numerics;

namespace Engine.Canvas;

/// <summary>A distance for each side of a box.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float sides, float ends)
        : this(sides, ends, sides, ends)
    {
    }

    public float Width => Left + Right;

    public float Height => Top + Bottom;

    public Vector2 Size => new(Width, Height);

    /// <summary>The same distance on all sides.</summary>
    public static implicit operator Edges(float all) => new(all, all, all, all);
}
