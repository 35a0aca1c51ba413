using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;
using Engine.Time;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>Snow so thick that for a moment nothing of the site is seen. The buttons lie in front of it.</summary>
internal sealed class Snowstorm : Fill
{
    /// <summary>Between the signs of the site and the buttons.</summary>
    private const int Order = 40;

    private const double Seconds = 0.35;

    /// <summary>However slow the machine: what is missing after so many seconds is seen less sharp.</summary>
    private const double Patience = 10;

    private Snowstorm()
    {
        Anchor = Anchor.Fill;
        TakesTaps = false;
        Tint = 0xC3D3F6;
        Alpha = 0;
        Add(new Flakes(150, 6, 1.7));
        Add(new Flakes(70, 13, 1.1));
        Add(new Flakes(22, 40, 0.7));
        Add(new Passing());
    }

    public bool IsThick => Alpha >= 1;

    public static Snowstorm Begin()
    {
        var snow = new Snowstorm();
        Host.Current.Scene.Add(new CanvasLayer("Snowstorm") { Order = Order, Content = { snow } });
        snow.AnimateAlpha(1).Over(Seconds);
        return snow;
    }

    /// <summary>Clears up as soon as all of the new site can be seen.</summary>
    public void Pass() => this.Get<Passing>()!.Begin();

    private sealed class Passing : Component
    {
        public void Begin() => StartRoutine(ClearUp());

        private IEnumerator<Wait> ClearUp()
        {
            var (clock, screen) = (Host.Current.Clock, Host.Current.Screen);
            var latest = clock.RealTime + Patience;
            yield return Wait.Seconds(Seconds);
            yield return Wait.Until(() => screen.IsPainted || clock.RealTime > latest);
            ((Element)SceneObject).AnimateAlpha(0).Over(Seconds).Then(SceneObject.Parent!.Destroy);
        }
    }

    /// <summary>A sheet of flakes that repeats itself, so that it can fall for ever.</summary>
    private sealed class Flakes : Graphic
    {
        private const float Period = 1200;

        public Flakes(int count, float radius, double secondsPerPeriod)
        {
            Size = new Vector2(2, 3) * Period;
            TakesTaps = false;
            Look = new FlakesLook(count, radius);
            Offset = new Vector2(-Period, Period) / 2;
            this.AnimateOffset(new Vector2(Period, -Period) / 2).Over(secondsPerPeriod).With(Ease.Linear).Repeat();
        }

        private sealed record FlakesLook(int Count, float Radius) : Look
        {
            public override float Detail => 0.4f;

            public override void Paint(SKCanvas canvas, SKSize size)
            {
                var random = new Random(Count);
                using var softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Radius / 4);
                using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, MaskFilter = softness };

                for (var i = 0; i < Count; i++)
                {
                    var (x, y) = (random.NextSingle() * Period, random.NextSingle() * Period);
                    var radius = Radius * (0.6f + (0.8f * random.NextSingle()));

                    for (var copy = 0; copy < 6; copy++)
                    {
                        canvas.DrawCircle(x + (copy % 2 * Period), y + (copy / 2 * Period), radius, paint);
                    }
                }
            }
        }
    }
}
