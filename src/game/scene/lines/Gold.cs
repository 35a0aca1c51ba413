using Shaftwell.Production;

namespace Shaftwell.Scene;

public static partial class Places
{
    public static readonly Place OreTrough = new(-28.6f, -52, 27) { Plot = new(13, 5), Yard = 2 };

    public static readonly Place GoldTower = new(-63.6f, -51.4f, -20, 0.88f) { Plot = new(6.5f, 6.2f), Yard = 3 };

    /// <summary>Beside the hopper, on its way to the refinery.</summary>
    public static readonly Place GoldTrough = new(-59.3f, -29.6f, 0, 0.5f) { Plot = new(6.3f, 2.5f), Yard = 0.5f };

    public static readonly Place OreHopper = new(-54.4f, -29.9f) { Plot = new(3.4f, 2.4f), Yard = 1 };

    public static readonly Place GoldRefinery = new(-44, -23.2f, -16, 0.93f) { Plot = new(14, 10.2f), Yard = 3 };
    public static readonly Place Foundry = new(-54.4f, -3.4f, -14, 0.96f) { Plot = new(13, 10.1f), Yard = 0.1f };

    /// <summary>Where the player reads how much ore waits at the pit.</summary>
    public static readonly Vector3 OrePlate = OreTrough.PointOf(new Vector3(5.5f, 1, -3.4f));

    /// <summary>Where the player reads how many bars lie beside the foundry until lorries fetch them.</summary>
    public static readonly Vector3 BarPlate = new(-42.6f, 0, 1.8f);

    public static readonly Place GoldWarehouse = new(-35, -2.6f, Turned, 0.9f) { Plot = new(12, 12), Yard = 0.1f };
    public static readonly Place Helipad = new(-61.2f, -21.6f, -20, 0.98f) { Yard = 6.5f };
    public static readonly Place GoldBay = new(-24.6f, -19.3f, -2) { Yard = 2.7f };
}

public static partial class HaulRoads
{
    public static readonly HaulRoad GoldDumper = new("gold dumper", Roadway.Dirt,
        from: new(-34.8f, -42.1f), to: Places.OreHopper,
    [
        new(-38, -44.6f), new(-34, -40), new(-36.5f, -34.8f), new(-44, -33.7f), new(-53, -34.4f),
        new(-60.5f, -34.6f), new(-64, -39), new(-60.5f, -44), new(-50, -44.8f),
    ])
    {
        RoomToUnload = 20,
    };

    public static readonly HaulRoad GoldLorry = new("gold lorry", Roadway.Asphalt,
        from: new(-64.5f, 3.1f), to: Places.GoldBay,
    [
        new(-20.5f, -10.5f), new(-21.5f, -1), new(-28, 7), new(-42, 9.2f), new(-56, 8.6f), new(-63.5f, 4.6f),
        new(-65.2f, -2), new(-63.5f, -11), new(-55, -14), new(-44, -13.3f), new(-33.5f, -14.3f), new(-25, -14.7f),
    ]);
}

public sealed partial record Palette
{
    public static readonly Palette Gold = new();
}

public sealed partial record QuarryLook
{
    public static readonly QuarryLook Gold = new(
        Palette.Gold,
        [Earth(0xBE7A58), Earth(0xD08E5E), Earth(0xB56E56)],
        [Earth(0xDCAA7E), Earth(0xD59E74), Earth(0xCB9068)],
        [
            0xDEA777, 0xC68759, 0xD0935F, 0xBE7E55, 0xCB8658, 0xB76F4F,
            0xBF7450, 0xAA5F49, 0xAF5F49, 0x984D44, 0x9B4B43, 0x843E42,
        ]);
}

public sealed partial record Quarry
{
    public static readonly Quarry Gold =
        new("gold", QuarryLook.Gold, new Vector2(-43, -71), 21, 2, 3.7f, 0.7f, 0.5f);
}

public sealed partial class SiteLine
{
    public static readonly SiteLine Gold = new("Gold", Line.Gold.Mine)
    {
        Palette = Palette.Gold,
        Tower = Places.GoldTower,
        Refinery = Places.GoldRefinery,
        Warehouse = Places.GoldWarehouse,
        RefineryTrough = Places.GoldTrough,
        Bay = Places.GoldBay,
        OtherPlots = [Places.OreTrough, Places.OreHopper, Places.Foundry, Places.Helipad],
        Roads = [HaulRoads.GoldDumper, HaulRoads.GoldLorry],
        Ground = (SiteMap.Ground(Quarry.Gold.Middle), new Vector3(32, 0.1f, 32)),
        Pit = Quarry.Gold,
        Edges = [Quarry.Gold.Edge(0.09f, 0.91f)],

        // Around the furnace, but not before its mouth.
        RefineryEdges =
        [
            [
                Places.Foundry.PointOf(new Vector3(1.4f, 0.3f, 4.9f)), Places.Foundry.PointOf(new Vector3(6.3f, 0.3f, 4.9f)),
                Places.Foundry.PointOf(new Vector3(6.3f, 0.3f, -4.9f)), Places.Foundry.PointOf(new Vector3(-6.3f, 0.3f, -4.9f)),
                Places.Foundry.PointOf(new Vector3(-6.3f, 0.3f, 4.9f)), Places.Foundry.PointOf(new Vector3(-3.4f, 0.3f, 4.9f)),
            ],
        ],
        MinePlate = Places.OrePlate,
        // It hides none of the road around it.
        RefineryPlate = new Vector3(-49, 0, -41.3f),
        Sights = new Dictionary<Building, IReadOnlyList<Vector3>>
        {
            // The tower stands beside the pit. The window would cover the loading, and an arm reaches far above the machine.
            [Line.Gold.Mine] =
            [
                SiteMap.Ground(Quarry.Gold.Middle - new Vector2(0, 15)), Places.OrePlate,
                SiteMap.Ground(HaulRoads.GoldDumper.Spot(HaulRoads.GoldDumper.Begin)),
            ],

            // The ore lies behind the house, heaped up high, and the furnace below it.
            [Line.Gold.Refinery] =
            [
                SiteMap.Ground(new(Places.GoldRefinery.Spot.X, Places.GoldTrough.Spot.Y - 2.5f)),
                Places.Foundry.PointOf(new Vector3(0, 0, 5)),
            ],
        },
        Works = () => [Places.Helipad.Put(new Helipad())],
    };
}
