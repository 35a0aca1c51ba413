using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>One piece of the finished canvas. All quads, drawn in order, are what the player sees of it.</summary>
/// <param name="Pixels">What it shows; without them it is plain.</param>
/// <param name="Source">The part of the pixels that it shows.</param>
/// <param name="Matrix">
/// From the unit square, whose (0, 0) is the top left corner, to pixels from the top left corner of the screen.
/// </param>
/// <param name="Tint">Multiplied into the pixels; its alpha fades the whole.</param>
/// <param name="Clip">Nothing is seen outside of it, in pixels of the screen.</param>
/// <param name="Blend">How it joins what lies behind it.</param>
public readonly record struct Quad(
    Pixels? Pixels,
    SKRect Source,
    Matrix3x2 Matrix,
    Colour Tint,
    SKRectI Clip,
    Blend Blend)
{
    /// <summary>The pixels of the screen that it would touch without its clip.</summary>
    public SKRectI Bounds
    {
        get
        {
            var left = Matrix.M31 + MathF.Min(0, Matrix.M11) + MathF.Min(0, Matrix.M21);
            var top = Matrix.M32 + MathF.Min(0, Matrix.M12) + MathF.Min(0, Matrix.M22);
            return new SKRectI(
                (int)MathF.Floor(left),
                (int)MathF.Floor(top),
                (int)MathF.Ceiling(left + MathF.Abs(Matrix.M11) + MathF.Abs(Matrix.M21)),
                (int)MathF.Ceiling(top + MathF.Abs(Matrix.M12) + MathF.Abs(Matrix.M22)));
        }
    }
}
