using Engine.Picture;

namespace Shaftwell.Scene;

internal sealed partial class Climate
{
    /// <summary>
    /// A clear, cool day: the sun is pale, and shadows are blue because snow throws the sky back. It lies on all lands
    /// but lets the colour of each shine through.
    /// </summary>
    private static readonly Climate Winter = new()
    {
        Day = new DayColours(
            new Vector3(1, 0.92f, 0.8f) * 1.62f,
            new Vector3(0.5f, 0.67f, 1.08f) * 0.8f,
            new Vector3(0.78f, 0.84f, 1) * 0.46f),
        Water = new(0xC2D8FF, Surface.Water),
        Beach = new(0xE9EEF8, Surface.Snow),
        [Quarry.Gold] = Quarry.Gold.Look with
        {
            // Nobody digs up there; further down it is warm.
            Benches = [new(0xF4F6FC, Surface.Snow), new(0xE6DDDF, Surface.Snow), new(0xCFA284, Surface.Earth)],
        },
        Verge = SnowAndIce.Rink,
        Village = new(SnowAndIce.Igloo, 0xFBE8C8, Paint.Red, 0x2E7FB8),
        Drift = SnowAndIce.Floes,
        Sights =
        [
            (OnLawn(-35.5f, 14.6f, 24, 7), SnowAndIce.Igloo),
            (OnLawn(-22, 13.8f, -10, 1.6f), Landforms.Snowman),
            (OnLawn(-12.4f, 13.2f, -20, 1.6f, 1.1f), Landforms.Snowman),
            (OnLawn(-44.4f, -97, 15, 3.8f, 1.2f), SnowAndIce.Igloo),
            (OnLawn(-37, -96.4f, -20, 1.6f), Landforms.Snowman),
            (new Place(-46.8f, 20.4f) { Yard = 3.4f }, SnowAndIce.Penguins),
            (new Place(58, 24.6f) { Yard = 3.4f }, SnowAndIce.Penguins),
        ],
        [Landscape.Grassland] = new()
        {
            Soil = new(0xE6DBE1, Surface.Snow),
            Lawn = new(0xF9FBFF, Surface.Snow),
            HighLawn = new(0xECF3FE, Surface.Snow),
            LawnSide = 0xB4C6E8,
            Cliff = new(0xA88C92, Surface.Earth),
            Road = new(0xA58C8C, Surface.Road),
            Rut = new(0x8F7779, Surface.Road),
            Kerb = 0xF4F6FB,
            Wood =
            [
                WinterPlants.Pine, WinterPlants.Pine, WinterPlants.Pine, WinterPlants.Pine,
                WinterPlants.RoundTree, WinterPlants.RoundTree, WinterPlants.Rowan, WinterPlants.Rowan,
                WinterPlants.Bush, Rocks.Snowy,
            ],
            Meadow = [Rocks.Drift, Rocks.Drift, WinterPlants.Tuft, WinterPlants.Bush],
            Young = [Rocks.Drift, WinterPlants.Tuft, WinterPlants.Bush],
            Shore = WinterPlants.Pine,
            Stones = Rocks.Of(0xA79AA4, 0xF7FAFF),
        },
        [Landscape.RedDesert] = new()
        {
            Soil = new(0xE6C3BC, Surface.Snow),
            Lawn = new(0xFBEDEA, Surface.Snow),
            HighLawn = new(0xF7E2DF, Surface.Snow),
            LawnSide = 0xD9A9A6,
            Cliff = new(0xB4505A, Surface.Earth),
            Ledge = new(0xFBF3F4, Surface.Snow),
            Wood =
            [
                WinterPlants.Maple, WinterPlants.Maple, WinterPlants.Maple, WinterPlants.Maple,
                WinterPlants.Cactus, WinterPlants.Rowan, Rocks.SnowyRed,
            ],
            Meadow = [Rocks.Drift],
            Young = [WinterPlants.Cactus, Rocks.SnowyRed, Rocks.Drift],
            Shore = WinterPlants.Palm,
            Stones = Rocks.SnowyRed,
        },
        [Landscape.Jungle] = new()
        {
            Soil = new(0xDAD6C8, Surface.Snow),
            Lawn = new(0xE9F7EC, Surface.Snow),
            HighLawn = new(0xD6EEDD, Surface.Snow),
            LawnSide = 0x8FC3A2,
            Cliff = new(0x8A7350, Surface.Earth),
            Road = new(0xA08B64, Surface.Road),
            Rut = new(0x8C7856, Surface.Road),
            Wood =
            [
                WinterPlants.UmbrellaTree, WinterPlants.UmbrellaTree, WinterPlants.UmbrellaTree,
                WinterPlants.Bush, Rocks.Snowy,
            ],
            Meadow = [Rocks.Drift, WinterPlants.Tuft],
            Young = [Rocks.Drift, WinterPlants.Bush],
            Shore = WinterPlants.Palm,
            Stones = Rocks.Of(0x8A7350, 0xF2FBF4),
        },
    };
}
