using Engine.Picture;

namespace Shaftwell.Scene;

internal sealed partial class Climate
{
    /// <summary>
    /// Golden: shadows turn violet, and the sand glows from below. The lands of the gems stay as they are: a cold
    /// plateau, red mesas and the oasis of the island.
    /// </summary>
    private static readonly Climate Desert = new()
    {
        Day = new DayColours(
            new Vector3(1, 0.85f, 0.6f) * 2.12f,
            new Vector3(0.62f, 0.62f, 0.92f) * 0.72f,
            new Vector3(1, 0.64f, 0.42f) * 0.56f),
        Water = new(0xDDFFEE, Surface.Water),
        Beach = new(0xFFE9C2, Surface.Earth),
        [Quarry.Gold] = Quarry.Gold.Look with
        {
            Walls = [new(0xC9653F, Surface.Earth), new(0xDE8850, Surface.Earth), new(0xB65842, Surface.Earth)],
            Benches = [new(0xF0BE86, Surface.Earth), new(0xE6AA72, Surface.Earth), new(0xD89868, Surface.Earth)],
        },
        Verge = Caravan.LongPool,
        Village = new(static mesh => Caravan.Tent(mesh, Palette.Gold.Noble), 0xFFF0D2, 0x2FB5AD, Palette.Gold.Noble),
        Sights =
        [
            (OnLawn(-37, 14.2f, 80, 2.6f, 1.15f), Caravan.Camel),
            (OnLawn(-32.4f, 14.9f, 95, 2.6f, 1.15f), Caravan.Camel),
            (OnLawn(-28, 14.3f, 70, 2.6f, 1.15f), Caravan.Camel),
            (OnLawn(-21, 13.6f, 12, 3.4f), static mesh => Caravan.Tent(mesh, Palette.Gold.Cool)),
            (OnLawn(-47.5f, 14.4f, 0, 4.6f), Caravan.Oasis),
            (OnLawn(-12.4f, 13, 35, 2.6f), Caravan.Bones),
            (OnLawn(-46.5f, -98.2f, 12, 3.6f), static mesh => Caravan.Tent(mesh, Palette.Gold.Warm)),
            (OnLawn(-40, -97.5f, 100, 2.6f, 1.15f), Caravan.Camel),
            (OnLawn(-35.4f, -96.4f, 85, 2.6f, 1.15f), Caravan.Camel),
        ],
        [Landscape.Grassland] = new()
        {
            Soil = new(0xDCB08A, Surface.Earth),
            Lawn = new(0xF7D8A4, Surface.Sand),
            HighLawn = new(0xF0BE86, Surface.Sand),
            LawnSide = new(0xDB9A66, Surface.Earth),
            Cliff = new(0xC9653F, Surface.Earth),
            Road = new(0xA97660, Surface.Road),
            Rut = new(0x936452, Surface.Road),
            Kerb = 0xF4DDB4,
            Wood =
            [
                DryPlants.Saguaro, DryPlants.Saguaro, DryPlants.Saguaro, DryPlants.Agave, DryPlants.Agave,
                DryPlants.Acacia, DryPlants.Acacia, Rocks.Sandstone, Rocks.Sandstone,
            ],
            Meadow = [DryPlants.Agave, DryPlants.Tuft, DryPlants.Tuft, DryPlants.Tuft, DryPlants.Bloom],
            Young = [DryPlants.Agave, DryPlants.Tuft, DryPlants.Tuft, DryPlants.Bloom],
            Stones = Rocks.Of(0xC77650),
        },
    };
}
