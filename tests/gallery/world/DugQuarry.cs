using System.Numerics;
using Engine.Scene;
using Shaftwell.Scene;
using SkiaSharp;

namespace Gallery;

/// <summary>A quarry in which layers were dug for days; it goes on with a bite every now and then.</summary>
internal sealed class DugQuarry : SceneObject
{
    private const float BiteLength = 2.5f;

    /// <param name="quarry">Where it lies.</param>
    /// <param name="layer">The one that is dug.</param>
    /// <param name="share">How far out that one is dug.</param>
    public DugQuarry(Quarry quarry, int layer, float share)
        : base("Layers")
    {
        LayerPlane? above = null;

        for (var i = 0; i <= Math.Min(layer + 1, Quarry.Layers - 1); i++)
        {
            var plane = new LayerPlane(quarry, i, above);
            Dig(plane, quarry, quarry.LayerRadius(i) * (i < layer ? 1 : i == layer ? share : 0));
            Add(plane);
            above = plane;
        }
    }

    /// <summary>Clears a circle with an edge of bites.</summary>
    private static void Dig(LayerPlane plane, Quarry quarry, float radius)
    {
        const int size = LayerPlane.MaskSize;
        var mask = new SKColor[size * size];
        var bites = MathF.Round(MathF.Tau * radius / BiteLength);

        for (var i = 0; i < mask.Length; i++)
        {
            var place = (new Vector2(i % size, i / size) / size - new Vector2(0.5f)) * LayerPlane.SizeOf(quarry);
            var edge = radius + (0.22f * MathF.Abs(MathF.Sin(bites * MathF.Atan2(place.Y, place.X) / 2)));
            mask[i] = place.Length() < edge ? SKColors.Transparent : SKColors.Red;
        }

        plane.Mask.Write(mask);
    }
}
