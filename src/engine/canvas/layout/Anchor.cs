using System.Numerics;

namespace Engine.Canvas;

/// <summary>
/// To which part of its parent's box an element holds: (0, 0) is the lower left corner, (1, 1) the upper right one.
/// Where low and high differ, the element stretches with its parent.
/// </summary>
public readonly record struct Anchor(Vector2 Low, Vector2 High)
{
    public static readonly Anchor TopLeft = At(0, 1);
    public static readonly Anchor Top = At(0.5f, 1);
    public static readonly Anchor TopRight = At(1, 1);
    public static readonly Anchor Left = At(0, 0.5f);
    public static readonly Anchor Centre = At(0.5f, 0.5f);
    public static readonly Anchor Right = At(1, 0.5f);
    public static readonly Anchor BottomLeft = At(0, 0);
    public static readonly Anchor Bottom = At(0.5f, 0);
    public static readonly Anchor BottomRight = At(1, 0);

    /// <summary>As wide as the parent, at its upper edge.</summary>
    public static readonly Anchor AcrossTop = new(new Vector2(0, 1), Vector2.One);

    /// <summary>As wide as the parent, at half its height.</summary>
    public static readonly Anchor Across = new(new Vector2(0, 0.5f), new Vector2(1, 0.5f));

    /// <summary>As wide as the parent, at its lower edge.</summary>
    public static readonly Anchor AcrossBottom = new(Vector2.Zero, new Vector2(1, 0));

    /// <summary>As high as the parent, at its left edge.</summary>
    public static readonly Anchor AlongLeft = new(Vector2.Zero, new Vector2(0, 1));

    /// <summary>As high as the parent, at its right edge.</summary>
    public static readonly Anchor AlongRight = new(new Vector2(1, 0), Vector2.One);

    /// <summary>As large as the parent.</summary>
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One);

    public Vector2 Middle => (Low + High) / 2;

    public bool StretchesX => High.X > Low.X;

    public bool StretchesY => High.Y > Low.Y;

    public static Anchor At(float x, float y) => new(new Vector2(x, y), new Vector2(x, y));
}
