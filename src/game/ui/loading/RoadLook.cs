/*
 * Paints the road as four filled shapes, the widest first, so that only the rims of the wider ones
 * stay visible. Outline gives the way around as sides and distances. Road.PointAt turns each of
 * these into a point in perspective, and the path joins them.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>The road with its kerbs, from the horizon to the player's feet.</summary>
internal sealed record RoadLook : Look
{
    // From the outermost strip to the innermost: its colour and half its width.
    private static readonly (uint Colour, float HalfWidth)[] Strips =
        [(0xFFE2B98C, 1.42f), (0xFFFBE3BC, 1.16f), (0xFF6C6380, 1.05f), (0xFF857B96, 0.98f)];

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(size.Width / 2, size.Height / 2);
        // Road counts upwards from the middle and the canvas downwards, so without this the road
        // would hang from the top.
        canvas.Scale(1, -1);
        using var paint = new SKPaint { IsAntialias = true };

        foreach (var (colour, halfWidth) in Strips)
        {
            using var path = new SKPathBuilder();
            var isFirst = true;

            foreach (var (side, distance) in Outline())
            {
                var point = Road.PointAt(side * halfWidth, distance);
                var corner = new SKPoint(point.X, point.Y);

                if (isFirst)
                {
                    path.MoveTo(corner);
                    isFirst = false;
                }
                else
                {
                    path.LineTo(corner);
                }
            }

            path.Close();
            using var shape = path.Detach();
            paint.Color = new SKColor(colour);
            canvas.DrawPath(shape, paint);
        }
    }

    /// <summary>
    /// Follows the left edge from near to far and the right one back, so the closed path never
    /// crosses itself.
    /// </summary>
    private static IEnumerable<(int Side, float Distance)> Outline()
    {
        float[] distances = [0.4f, 0.6f, 0.8f, 1, 1.3f, 1.7f, 2.3f, 3, 4, 6, 10, 26];
        return distances.Select(distance => (-1, distance))
            .Concat(distances.Reverse().Select(distance => (1, distance)));
    }
}
