using Engine.Picture;

namespace Shaftwell.Scene;

internal sealed partial class Climate
{
    private static readonly Climate Grass = new()
    {
        Verge = GoldYard.DrawLawn,
        Village = new(static mesh => Caravan.Tent(mesh, Palette.Gold.Warm), Paint.White, Paint.Sky, Paint.Red),
        [Landscape.Grassland] = new()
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
        },
        [Landscape.Snow] = new()
        {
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
        },
        [Landscape.RedDesert] = new()
        {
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
        },
        [Landscape.Jungle] = new()
        {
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
        },
    };
}
