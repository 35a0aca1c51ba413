using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Flakes that sail down over the whole box.</summary>
internal sealed class Snowfall : Element
{
    public Snowfall(int count)
    {
        Anchor = Anchor.Fill;

        for (var i = 0; i < count; i++)
        {
            Add(new Graphic { Look = Boxes.Light, Size = new Vector2(10 + (i * 7 % 17)), TakesTaps = false });
        }

        Add(new Wind());
    }

    private sealed class Wind : Component, IUpdate
    {
        private const float Seconds = 9;

        /// <summary>Spreads any number of flakes evenly, and without a pattern that one could see.</summary>
        private const float GoldenRatio = 0.618034f;

        public void Update()
        {
            var snow = (Element)SceneObject;
            var time = (float)Host.Current.Clock.Time;

            foreach (var (i, flake) in snow.Children.OfType<Graphic>().Index())
            {
                // Large ones are near, and so they are fast. At both ends they vanish softly.
                var fallen = ((time / Seconds * (0.6f + (flake.Width / 40))) + (i * 0.37f)) % 1;
                var aside = (i * GoldenRatio % 1) - 0.5f;
                flake.Offset = (snow.ActualSize * 0.95f * new Vector2(aside, 0.5f - fallen))
                    + new Vector2(14 * MathF.Sin(time + i), 0);
                flake.Alpha = 0.9f * MathF.Min(1, 10 * MathF.Min(fallen, 1 - fallen));
            }
        }
    }
}
