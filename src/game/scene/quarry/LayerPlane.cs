using System.Numerics;
using Engine;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>
/// A layer of a quarry: flat ground that is gone wherever its mask is clear. One sees its thickness and the layers
/// below through the hole.
/// </summary>
public sealed class LayerPlane : SceneObject
{
    /// <summary>Pixels in a side of the mask.</summary>
    public const int MaskSize = 512;

    private static readonly Colour[] GoldTops =
    [
        0xDEA777, 0xC68759, 0xD0935F, 0xBE7E55, 0xCB8658, 0xB76F4F,
        0xBF7450, 0xAA5F49, 0xAF5F49, 0x984D44, 0x9B4B43, 0x843E42,
    ];

    private static readonly Colour[] DiamondTops =
    [
        0xC9C6E2, 0xB1AFD6, 0xBCB9DC, 0xA09FCB, 0xABA9D2, 0x9192C0,
        0x9A9AC6, 0x8084B5, 0x888BBB, 0x6C76A8, 0x737CAD, 0x56659C,
    ];

    private static readonly PixelMap Nothing = new("nothing", 1, 1);

    private readonly Model model;

    /// <param name="quarry">Where it lies.</param>
    /// <param name="layer">From 0, the uppermost.</param>
    /// <param name="above">The next layer up, which throws its shade on this one.</param>
    public LayerPlane(Quarry quarry, int layer, LayerPlane? above)
        : base($"Layer {layer}")
    {
        Mask = new PixelMap($"{(quarry == Quarry.Diamond ? "diamond" : "gold")}_{layer}", MaskSize, MaskSize);
        Above = above;
        Position = SiteMap.Ground(quarry.Middle, quarry.LayerHeight(layer));
        var colour = (quarry == Quarry.Diamond ? DiamondTops : GoldTops)[layer];
        var ore = (quarry == Quarry.Diamond ? Palette.Diamond : Palette.Gold).Treasure.Colour;
        var material = new Material("quarry");
        material.Set("mask", Mask);
        material.Set("above", above?.Mask ?? Nothing);
        material.Set("highest", above?.Above?.Mask ?? Nothing);
        material.Set("depth", quarry.LayerThickness);
        material.Set("top", colour);
        material.Set("cut", colour.Shade(0.88f));
        material.Set("ore", ore.WithAlpha(0.55f + (0.04f * layer)));
        model = new Model
        {
            Mesh = Draw(quarry, layer),
            Material = material,
            IsStanding = true,
            CastsShadow = false,
        };
        Add(model);
        Mask.Fill(SKColors.Red);
    }

    /// <summary>Opaque where ground stands, clear where it was dug away.</summary>
    public PixelMap Mask { get; }

    public LayerPlane? Above { get; }

    public bool IsShown
    {
        get => model.Enabled;
        set => model.Enabled = value;
    }

    /// <summary>Width and depth of the ground that a mask covers.</summary>
    public static float SizeOf(Quarry quarry) => 2 * quarry.Radius;

    /// <summary>
    /// A disc, only as large as the hole above it lets one see. Two corners that no triangle uses make its box that of
    /// the mask.
    /// </summary>
    private static Mesh Draw(Quarry quarry, int layer)
    {
        const float reach = 1.2f;
        var half = SizeOf(quarry) / 2;
        var radius = layer == 0 ? quarry.LayerRadius(0) + 3.4f : quarry.LayerRadius(layer - 1) + reach;
        var outline = Outlines.Circle(radius, 40);
        Vector2[] places = [.. outline, new(-half, -half), new(half, half)];
        var indices = Enumerable.Range(1, outline.Length - 2).SelectMany(i => (int[])[0, i + 1, i]);
        var vertices = places.Select(place => new Vertex(new(place.X, 0, place.Y), Vector3.UnitY, 0xFFFFFF));
        return new Mesh([.. vertices], [.. indices]);
    }
}
