using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Canvas;
using Render.Card;
using SkiaSharp;

namespace Render.Canvas;

/// <summary>A corner of a quad as the graphics card takes it.</summary>
/// <param name="Place">On the screen, from -1 to 1.</param>
/// <param name="Source">In the texture, from 0 to 1.</param>
/// <param name="Tint">With premultiplied alpha.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct FlatCorner(Vector2 Place, Vector2 Source, uint Tint)
{
    /// <summary>Two triangles have six.</summary>
    public const int PerQuad = 6;

    private static readonly Vector2[] Square = [new(0, 0), new(0, 1), new(1, 0), new(1, 0), new(0, 1), new(1, 1)];

    public static void Add(List<FlatCorner> corners, in Quad quad, SKSize texture, Vector2 screen)
    {
        // What lies behind a window is found where it is on the screen.
        var isBlurred = quad.Blend == Blend.Blur;
        var alpha = quad.Tint.Alpha;
        var tint = Packed.Of(new(quad.Tint.Red * alpha, quad.Tint.Green * alpha, quad.Tint.Blue * alpha, alpha));

        foreach (var corner in Square)
        {
            var place = Vector2.Transform(corner, quad.Matrix) / screen * new Vector2(2, -2) + new Vector2(-1, 1);
            var source = isBlurred
                ? (place + Vector2.One) / 2
                : new Vector2(
                    float.Lerp(quad.Source.Left, quad.Source.Right, corner.X) / texture.Width,
                    float.Lerp(quad.Source.Top, quad.Source.Bottom, corner.Y) / texture.Height);
            corners.Add(new FlatCorner(place, source, tint));
        }
    }
}
