using Engine.Picture;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>
/// A layer of a quarry: flat ground that is gone wherever its map is clear. One sees its thickness and the layers
/// below through the hole.
/// </summary>
public sealed class RocksPlane : SceneObject
{
    /// <summary>Pixels in a side of the map.</summary>
    public const int MapSize = 512;

    private static readonly PixelMap Nothing = new("nothing", 1, 1);

    private readonly Model model;
    private readonly Vector2 pixelsPerUnit;
    private readonly float digRadius;

    /// <param name="quarry">Where it lies.</param>
    /// <param name="layer">From 0, the uppermost.</param>
    /// <param name="above">The next layer up, which throws its shade on this one.</param>
    public RocksPlane(Quarry quarry, int layer, RocksPlane? above)
        : base($"Layer {layer}")
    {
        Size = SizeOf(quarry);
        Thickness = quarry.LayerThickness;
        digRadius = quarry.LayerRadius(layer);
        Map = new PixelMap($"{quarry.Name}_{layer}", MapSize, MapSize);
        Above = above;
        Position = SiteMap.Ground(quarry.Middle, quarry.LayerHeight(layer));
        var colour = quarry.Look.Layers[layer];
        RockColour = colour.Shade(0.84f);
        var ore = quarry.Look.Palette.Treasure.Colour;
        var material = new Material("quarry");
        material.Set("mask", Map);
        material.Set("above", above?.Map ?? Nothing);
        material.Set("highest", above?.Above?.Map ?? Nothing);
        material.Set("depth", quarry.LayerThickness);
        material.Set("top", colour);
        material.Set("cut", colour.Shade(0.88f));
        material.Set("ore", ore.WithAlpha(0.55f + (0.04f * layer)));
        model = new Model
        {
            Mesh = Draw(quarry, layer), Material = material, IsStanding = true, CastsShadow = false,
        };
        Add(model);
        pixelsPerUnit = new Vector2(Map.Width, Map.Height) / Size;
        Map.Fill(SKColors.Red);
    }

    /// <summary>Opaque where ground stands, clear where it was dug away.</summary>
    public PixelMap Map { get; }

    public RocksPlane? Above { get; }

    /// <summary>Width and depth of the ground that the map covers.</summary>
    public float Size { get; }

    /// <summary>How much lower the next layer lies.</summary>
    public float Thickness { get; }

    /// <summary>Of the stones that break out of it.</summary>
    public Colour RockColour { get; }

    public bool IsShown
    {
        get => model.Enabled;
        set => model.Enabled = value;
    }

    /// <summary>The pixel of the map that a point of the world lies on or above.</summary>
    public Vector2 GetTexturePoint(Vector3 worldPosition)
    {
        var way = SiteMap.FromAbove(WorldPosition - worldPosition);
        return (way * pixelsPerUnit) + (new Vector2(Map.Width, Map.Height) / 2);
    }

    /// <summary>Whether there is still ground below a point of the world.</summary>
    public bool StandsAt(Vector3 worldPosition)
    {
        var pixel = GetTexturePoint(worldPosition);
        return Stands((int)pixel.X, (int)pixel.Y) == true;
    }

    /// <summary>Clears at once what the excavator clears of this layer.</summary>
    public void DigOut()
    {
        var ground = Map.Pixels.ToArray();
        var middle = new Vector2(MapSize / 2f);

        for (var i = 0; i < ground.Length; i++)
        {
            var way = new Vector2(i % MapSize, i / MapSize) - middle;
            var outwards = way.Length() - (digRadius * pixelsPerUnit.X);
            ground[i] = SKColors.Red.WithAlpha((byte)(255 * Math.Clamp((outwards / RockDestroyer.Softness) + 0.5f, 0, 1)));
        }

        Map.Write(ground);
    }

    /// <summary>Whether there is ground at a pixel of the map; nothing beyond it.</summary>
    public bool? Stands(int x, int y) =>
        x < 0 || y < 0 || x >= Map.Width || y >= Map.Height
            ? null
            : Map.Pixels[x + (y * Map.Width)].Alpha > byte.MaxValue / 2;

    public static float SizeOf(Quarry quarry) => 2 * quarry.Radius;

    /// <summary>
    /// A disc, only as large as the hole above it lets one see. Two corners that no triangle uses make its box that of
    /// the map.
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
