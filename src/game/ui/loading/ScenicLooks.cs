/*
 * Paints the parts of the loading screen's landscape: sky, sun, cloud, hills with their meadow,
 * road and ground shadows. Each look works from the size it is given and keeps nothing between two
 * calls; its shaders, filters and paths are disposed of when Paint is done with them. Sky and
 * meadow derive the same horizon from Road.Horizon, and the road takes its points from
 * Road.PointAt, so a change in Road moves them together.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

// What is painted of the land on the loading screen. Soft things need few pixels.

/// <summary>A sky that grows warm towards the horizon.</summary>
internal sealed record SkyLook : Look
{
    public override float Detail => 0.1f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // Road.Horizon counts upwards from the middle, the canvas downwards, hence the minus: a
        // height of 2000 gives 1000 + 76 = 1076.
        var horizon = size.Height / 2 - Road.Horizon;
        using var fade = SKShader.CreateLinearGradient(
            default,
            new SKPoint(0, horizon),
            [new SKColor(0xFF2C7BE8), new SKColor(0xFF5FC0FF), new SKColor(0xFFBDEBFF), new SKColor(0xFFFFE9B0)],
            [0, 0.42f, 0.74f, 1],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
    }
}

/// <summary>The morning sun with its rays.</summary>
internal sealed record SunLook : Look
{
    private const int Count = 18;

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var centre = new SKPoint(size.Width / 2, size.Height / 2);
        var reach = size.Width / 2;
        Colour light = 0xFFF2B0;
        using var paint = new SKPaint { IsAntialias = true };
        using var rays = Brushes.Rays(centre, reach, Count);

        // The rays lose their light towards reach, where they are wholly transparent, so their
        // ends show no edge. The paint gets another shader before it draws again.
        using (var fade = SKShader.CreateRadialGradient(
            centre,
            reach,
            [light.WithAlpha(0.5f).ToSkia(), light.WithAlpha(0.28f).ToSkia(), light.WithAlpha(0).ToSkia()],
            [0, 0.4f, 1],
            SKShaderTileMode.Clamp))
        {
            paint.Shader = fade;
            canvas.DrawPath(rays, paint);
        }

        using var glow = Brushes.Outwards(centre, reach / 2, ((Colour)0xFFE58A).WithAlpha(0.95f));
        paint.Shader = glow;
        canvas.DrawCircle(centre, reach / 2, paint);
    }
}

/// <summary>A cloud of four balls on a flat base.</summary>
internal sealed record CloudLook : Look
{
    // Where the balls lie and how large they are, in parts of the cloud's width.
    private static readonly (float X, float Y, float Radius)[] Balls =
        [(0.16f, 0.41f, 0.155f), (0.35f, 0.31f, 0.21f), (0.58f, 0.27f, 0.25f), (0.81f, 0.39f, 0.175f)];

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // All parts are fractions of the width, and the height is not asked. The lowest one ends
        // at 0.38 + 0.03 + 0.18 = 0.59 of the width, so the box needs at least that height to hold
        // the cloud.
        var unit = size.Width;
        using var paint = new SKPaint { IsAntialias = true };

        // The blue copy comes first and a little lower. The white one then covers all but a rim at
        // the bottom, 6 high for a width of 200.
        foreach (var (colour, drop) in (ReadOnlySpan<(uint, float)>)[(0xFFA9D4FF, 0.03f), (0xFFFFFFFF, 0)])
        {
            paint.Color = new SKColor(colour);

            foreach (var (x, y, radius) in Balls)
            {
                canvas.DrawCircle(x * unit, (y + drop) * unit, radius * unit, paint);
            }

            var foot = SKRect.Create(0, (0.38f + drop) * unit, unit, 0.18f * unit);
            canvas.DrawRoundRect(foot, foot.Height / 2, foot.Height / 2, paint);
        }
    }
}

/// <summary>Far hills and the meadow before them.</summary>
internal sealed record MeadowLook : Look
{
    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var horizon = size.Height / 2 - Road.Horizon;
        canvas.Translate(size.Width / 2, 0);
        var half = size.Width / 2 + 10;
        using var paint = new SKPaint { IsAntialias = true };
        // The farther row goes first so that the nearer one covers it. The meadow comes last and
        // hides whatever dips below the horizon.
        Hill(horizon - 56, 46, 0.006f, 4.2f, new Fade(0x9CCBE8, 0xBFE3EA));
        Hill(horizon - 24, 30, 0.008f, 2, new Fade(0x7CC78F, 0xA5DA8A));

        using var grass = SKShader.CreateLinearGradient(
            new SKPoint(0, horizon),
            new SKPoint(0, size.Height),
            [new SKColor(0xFFB9E070), new SKColor(0xFF93CB44), new SKColor(0xFF6CB136)],
            [0, 0.3f, 1],
            SKShaderTileMode.Clamp);
        paint.Shader = grass;
        canvas.DrawRect(-half, horizon, 2 * half, size.Height, paint);

        void Hill(float y, float height, float bends, float phase, Fade fade)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(-half, size.Height);

            for (var x = -half; x <= half; x += 10)
            {
                // The second wave is quicker and half as high, which makes the crests uneven. The
                // sum stays within -1.5 and 1.5, so a height of 46 lifts a crest by 69 at most.
                var rise = MathF.Sin(x * bends + phase) + MathF.Sin(x * bends * 2.3f + phase * 2) / 2;
                path.LineTo(x, y - height * rise);
            }

            path.LineTo(half, size.Height);
            path.Close();
            using var shape = path.Detach();
            using var colours = Brushes.Down(SKRect.Create(0, y - height, 1, 260), fade);
            paint.Shader = colours;
            canvas.DrawPath(shape, paint);
        }
    }
}

/// <summary>The road with its kerbs, from the horizon to the player's feet.</summary>
internal sealed record RoadLook : Look
{
    // From the outermost strip to the innermost: its colour and half its width.
    private static readonly (uint Colour, float HalfWidth)[] Strips =
        [(0xFFE2B98C, 1.42f), (0xFFFBE3BC, 1.16f), (0xFF6C6380, 1.05f), (0xFF857B96, 0.98f)];

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(size.Width / 2, size.Height / 2);
        canvas.Scale(1, -1);
        using var paint = new SKPaint { IsAntialias = true };

        // The order matters, for each strip covers the middle of the one before. At distance 1 the
        // first reaches 1.42 * 560, about 795, to each side, and the second about 650.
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

    private static IEnumerable<(int Side, float Distance)> Outline()
    {
        // The steps are short near the player because perspective stretches them there: from 0.4
        // to 0.6 the road drops by 750 units, from 10 to 26 by only about 55.
        float[] distances = [0.4f, 0.6f, 0.8f, 1, 1.3f, 1.7f, 2.3f, 3, 4, 6, 10, 26];
        return distances.Select(distance => (-1, distance))
            .Concat(distances.Reverse().Select(distance => (1, distance)));
    }
}

/// <summary>The round shadow of whatever stands on the ground.</summary>
internal sealed record GroundShadowLook(Colour Colour, float Blur) : Look
{
    public override float Detail => 0.5f;

    /// <summary>
    /// Follows the blur, which spreads beyond the oval: a Blur of 6 gives 15.
    /// </summary>
    public override Edges Overflow => 2.5f * Blur;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.ToSkia(), MaskFilter = blur };
        canvas.DrawOval(SKRect.Create(size), paint);
    }
}
