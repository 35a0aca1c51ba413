using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Flakes that sail down over the whole box, however wide it is.</summary>
public sealed class Snowfall : Element
{
    /// <param name="count">How many flakes.</param>
    /// <param name="size">Of the largest ones.</param>
    /// <param name="seconds">How long these take from top to bottom.</param>
    public Snowfall(int count, float size, float seconds)
    {
        Anchor = Anchor.Fill;
        var random = new Random(count);

        for (var i = 0; i < count; i++)
        {
            // Large ones are near, and so they are fast. Few sizes have to be painted.
            var nearness = 0.4f + (0.1f * random.Next(7));
            Add(new Graphic
            {
                Look = new FlakeLook(), Size = new Vector2(size * nearness), TakesTaps = false,
                Content = { new Fall(random.NextSingle() - 0.5f, random.NextSingle(), nearness / seconds) },
            });
        }
    }

    /// <param name="aside">Its place between the sides of the box.</param>
    /// <param name="start">How far it has fallen at first.</param>
    /// <param name="speed">How much of its way it makes in a second.</param>
    private sealed class Fall(float aside, float start, float speed) : Component, IUpdate
    {
        public void Update()
        {
            var flake = (Element)SceneObject;
            var time = (float)Host.Current.Clock.Time;
            var fallen = (start + (time * speed)) % 1;
            var drift = new Vector2(14 * MathF.Sin(time + (start * MathF.Tau)), 0);
            flake.Offset = (((Element)flake.Parent!).ActualSize * 0.95f * new Vector2(aside, 0.5f - fallen)) + drift;

            // It comes and goes softly.
            flake.Alpha = 0.9f * MathF.Min(1, 10 * MathF.Min(fallen, 1 - fallen));
        }
    }

    private sealed record FlakeLook : Look
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var radius = size.Width / 2;
            using var softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius / 6);
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, MaskFilter = softness };
            canvas.DrawCircle(radius, radius, radius * 0.8f, paint);
        }
    }
}
