namespace Engine.Canvas;

/// <summary>How a quad joins what lies behind it.</summary>
public enum Blend
{
    Normal,

    /// <summary>
    /// Darkens by its colour, for the shade behind windows: each pixel is multiplied by it, and where it is transparent
    /// the pixel stays as it is.
    /// </summary>
    Multiply,

    /// <summary>Adds its light; for rays and glows.</summary>
    Add,

    /// <summary>
    /// Shows what lies behind it, the world included, out of focus. That is drawn once, when the quad appears or
    /// changes its place, and kept until it is gone.
    /// </summary>
    Blur,
}
