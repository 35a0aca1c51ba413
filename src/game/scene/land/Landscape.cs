using System.Numerics;
using Engine.Meshes;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>The character of a piece of the island: its colours and where it lies.</summary>
internal sealed class Landscape
{
    /// <summary>Everything between the borders of the others.</summary>
    public static readonly Landscape Grassland = new()
    {
        Soil = new(0xD8AC84, Surface.Earth),
        Lawn = new(0x8DB84F, Surface.Lawn),
        HighLawn = new(0x70A349, Surface.Lawn),
        LawnSide = new(0x6A9B45, Surface.Lawn),
        Cliff = new(0xC98564, Surface.Earth),
        Road = new(0xB98C72, Surface.Road),
        Rut = new(0xA0745F, Surface.Road),
        Wood =
        [
            Plants.Pine, Plants.Pine, Plants.Pine, Plants.Pine,
            Plants.RoundTree, Plants.RoundTree, Plants.RoundTree, Plants.RoundTree,
            Plants.Bush, Rocks.Grey,
        ],
        Meadow = [Plants.Grass, Plants.Grass, Plants.Grass, Plants.Flowers],
        Young = [Plants.Bush, Plants.Bush, Plants.Grass, Plants.Grass, Plants.Grass, Plants.Flowers],
        Stones = Rocks.Of(0xB9795C),
    };

    public static readonly Landscape Snow = new()
    {
        Border = Borders.Diamond,
        Soil = new(0xC3BCD6, Surface.Earth),
        Lawn = new(0xEDF3FF, Surface.Earth),
        HighLawn = new(0xDCE7FB, Surface.Earth),
        LawnSide = 0xA9BBE2,
        Cliff = new(0x8E8CBC, Surface.Earth),
        Road = new(0xA6A0C2, Surface.Road),
        Rut = new(0x908AB2, Surface.Road),
        Kerb = 0xDCE3F0,
        Wood = [Plants.SnowyPine, Plants.SnowyPine, Plants.SnowyPine, Plants.SnowyPine, Rocks.Snowy],
        Young = [Plants.SnowyPine, Rocks.Drift],
        Stones = Rocks.Of(0xA9A6CC),
    };

    public static readonly Landscape RedDesert = new()
    {
        Border = Borders.Ruby,
        Soil = new(0xD79A84, Surface.Earth),
        Lawn = new(0xE9BE8C, Surface.Earth),
        HighLawn = new(0xE0A877, Surface.Earth),
        LawnSide = 0x9C6A48,
        Cliff = new(0xB4505A, Surface.Earth),
        Wood =
        [
            Plants.Maple, Plants.Maple, Plants.Maple, Plants.Maple, Plants.Maple,
            Plants.Cactus, Plants.Cactus, Rocks.Red, Rocks.Red, Plants.Bush,
        ],
        Meadow = [Plants.Flowers],
        Young = [Plants.Cactus, Rocks.Red, Plants.Flowers],
        Stones = Rocks.Of(0xB9535C),
    };

    public static readonly Landscape Jungle = new()
    {
        Border = Borders.Emerald,
        Soil = new(0xBFA67C, Surface.Earth),
        Lawn = new(0x62AC55, Surface.Lawn),
        HighLawn = new(0x479A54, Surface.Lawn),
        LawnSide = 0x3F8A50,
        Cliff = new(0x8A7350, Surface.Earth),
        Road = new(0xA08B64, Surface.Road),
        Rut = new(0x8C7856, Surface.Road),
        Wood =
        [
            Plants.UmbrellaTree, Plants.UmbrellaTree, Plants.UmbrellaTree, Plants.UmbrellaTree,
            Plants.Fern, Plants.Fern, Rocks.Mossy,
        ],
        Meadow = [Plants.JungleGrass, Plants.JungleGrass, Plants.Flowers],
        Young = [Plants.Fern, Plants.Fern, Plants.Bush],
        Stones = Rocks.Of(0x8A7350),
    };

    public static readonly IReadOnlyList<Landscape> All = [Grassland, Snow, RedDesert, Jungle];

    public IReadOnlyList<Vector2>? Border { get; private init; }

    public Ink Soil { get; private init; }

    /// <summary>What covers the soil: grass, snow or sand.</summary>
    public Ink Lawn { get; private init; }

    /// <summary>The same on every other step of the hills.</summary>
    public Ink HighLawn { get; private init; }

    public Ink LawnSide { get; private init; }

    public Ink Cliff { get; private init; }

    /// <summary>Stamped earth.</summary>
    public Ink Road { get; private init; }

    /// <summary>Where the wheels run.</summary>
    public Ink Rut { get; private init; }

    /// <summary>Along roads of stamped earth.</summary>
    public Ink Kerb { get; private init; } = 0xE4CDAA;

    /// <summary>What grows in clumps; the more often something is named, the more there is of it.</summary>
    public IReadOnlyList<Species> Wood { get; private init; } = [];

    /// <summary>What grows between the clumps.</summary>
    public IReadOnlyList<Species> Meadow { get; private init; } = [];

    /// <summary>What comes first where nobody works yet.</summary>
    public IReadOnlyList<Species> Young { get; private init; } = [];

    /// <summary>What lies on the soil.</summary>
    public required Species Stones { get; init; }

    public static Landscape Of(SiteLine line) => line switch
    {
        SiteLine.Diamond => Snow,
        SiteLine.Ruby => RedDesert,
        SiteLine.Emerald => Jungle,
        _ => Grassland,
    };
}
