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
            using var rays = Brushes.Rays(centre, reach, Count);
            canvas.Shine(rays, centre, reach, Colour.WithAlpha(0.55f), Glow.WithAlpha(0.75f), SKBlendMode.Plus);
        }
    }
}
