using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Flakes that sail down over the whole box.</summary>
internal sealed class Snowfall : Element
{
    private const float SecondsToFall = 9;

    /// <summary>Spreads any number of flakes evenly, and without a pattern that one could see.</summary>
    private const float GoldenRatio = 0.618034f;

    private readonly Graphic[] flakes;

    public Snowfall(int count)
    {
        Anchor = Anchor.Fill;
        flakes = [.. Enumerable.Range(0, count).Select(static i => new Graphic
        {
            Look = Boxes.Light, Size = new Vector2(10 + (i * 7 % 17)), TakesTaps = false,
        })];
        Array.ForEach(flakes, Add);
        Add(new Wind());
    }

    private void Fall(float time)
    {
        for (var i = 0; i < flakes.Length; i++)
        {
            // Large ones are near, and so they are fast. At both ends they vanish softly.
            var flake = flakes[i];
            var fallen = ((time / SecondsToFall * (0.6f + (flake.Width / 40))) + (i * 0.37f)) % 1;
            var place = new Vector2((i * GoldenRatio % 1) - 0.5f, 0.5f - fallen);
            flake.Offset = (ActualSize * 0.95f * place) + new Vector2(14 * MathF.Sin(time + i), 0);
            flake.Alpha = 0.9f * MathF.Min(1, 10 * MathF.Min(fallen, 1 - fallen));
        }
    }

    private sealed class Wind : Component, IUpdate
    {
        public void Update() => ((Snowfall)SceneObject).Fall((float)Host.Current.Clock.Time);
    }
}
