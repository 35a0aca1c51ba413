using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Light rays that turn slowly behind something worth having.</summary>
public sealed class Rays : Graphic
{
    private const int Count = 14;
    private const double SecondsPerRound = 52;

    /// <param name="colour">Of the rays.</param>
    /// <param name="glow">Of the light from which they come.</param>
    public Rays(Colour? colour = null, Colour? glow = null)
    {
        Size = new Vector2(2300);
        TakesTaps = false;
        Blend = Blend.Add;
        Look = new RaysLook(colour ?? 0xFFB52E, glow ?? 0xFFA62E);
    }

    protected override void ActivityChanged()
    {
        base.ActivityChanged();

        if (IsActive)
        {
            this.AnimateTurn(Vector3.UnitZ, -360).Over(SecondsPerRound).With(Ease.Linear).Repeat();
        }
    }

    private sealed record RaysLook(Colour Colour, Colour Glow) : Look
    {
        public override float Detail => 0.5f;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var centre = new SKPoint(size.Width / 2, size.Height / 2);
            var reach = size.Width / 2;
            using var light = SKShader.CreateRadialGradient(
                centre,
                reach,
                [Light(0.55f), Light(0.3f), Light(0)],
                [0, 0.4f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = light };
            using var path = Brushes.Rays(centre, reach, Count);
            canvas.DrawPath(path, paint);
            using var glow = Brushes.Outwards(centre, reach / 2, Glow.WithAlpha(0.75f));
            paint.Shader = glow;
            paint.BlendMode = SKBlendMode.Plus;
            canvas.DrawCircle(centre, reach / 2, paint);
        }

        private SKColor Light(float alpha) => Colour.WithAlpha(alpha).ToSkia();
    }
}
