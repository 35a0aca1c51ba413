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
    Blend Blend = Blend.Normal);
