using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Arms of light that wind around a middle: time rushes by.</summary>
public sealed class Whirl : Graphic
{
    public Whirl(float size)
    {
        Size = new Vector2(size);
        TakesTaps = false;
        Look = new WhirlLook();
    }

    private sealed record WhirlLook : Look
    {
        private const int Arms = 9;
        private const int Steps = 26;

        /// <summary>How far an arm winds from the middle to its end.</summary>
        private const float Winding = 2.2f;

        public override float Detail => 0.5f;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var centre = new SKPoint(size.Width / 2, size.Height / 2);
            var reach = size.Width / 2;
            using var light = Brushes.Outwards(centre, reach, ((Colour)0xFFE8FF).WithAlpha(0.55f));
            using var paint = new SKPaint { IsAntialias = true, Shader = light };

            for (var arm = 0; arm < Arms; arm++)
            {
                using var builder = new SKPathBuilder();
                var begin = arm * MathF.Tau / Arms;
                builder.MoveTo(centre);

                for (var step = 1; step <= Steps; step++)
                {
                    builder.LineTo(At(begin, step));
                }

                for (var step = Steps; step > 0; step--)
                {
                    builder.LineTo(At(begin + (MathF.PI / Arms), step));
                }

                builder.Close();
                using var path = builder.Detach();
                canvas.DrawPath(path, paint);
            }

            using var glow = Brushes.Outwards(centre, reach * 0.42f, ((Colour)0xFFF6C0).WithAlpha(0.75f));
            paint.Shader = glow;
            canvas.DrawCircle(centre, reach * 0.42f, paint);

            SKPoint At(float angle, int step)
            {
                var share = step / (float)Steps;
                var (sin, cos) = MathF.SinCos(angle + (share * share * Winding));
                return centre + new SKPoint(cos * reach * share, sin * reach * share);
            }
        }
    }
}
