using SkiaSharp;

namespace Engine.Picture;

/// <summary>What pieces of a picture can do together.</summary>
public static class PixelAreas
{
    /// <summary>
    /// The smallest area that holds both. The library would take an empty one for a point in the first corner, and add that.
    /// </summary>
    public static SKRectI Join(this SKRectI area, SKRectI other) =>
        area.IsEmpty ? other : other.IsEmpty ? area : SKRectI.Union(area, other);
}
