using System.Numerics;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>All that tells one gem line from the others on the island. A new line is one more entry.</summary>
internal sealed class GemSite
{
    public static readonly IReadOnlyList<GemSite> All =
    [
        new()
        {
            Line = Line.Diamond,
            Land = SiteLine.Diamond,
            Tower = Places.DiamondTower,
            Refinery = Places.DiamondRefinery,
            Warehouse = Places.DiamondWarehouse,
            Bay = Places.DiamondBay,
            Ore = Haulage.DiamondOre,
            Gems = Haulage.Diamonds,
            Mine = (SiteMap.Ground(Quarry.Diamond.Middle), new Vector3(26, 0.1f, 26)),
            MinePlate = new Vector3(47.5f, 0, -96),
            RefineryPlate = new Vector3(13, 0, -128.5f),
        },
        new()
        {
            Line = Line.Ruby,
            Land = SiteLine.Ruby,
            Tower = Places.RubyTower,
            Refinery = Places.RubyRefinery,
            Warehouse = Places.RubyWarehouse,
            Bay = Places.RubyBay,
            Ore = Haulage.RubyOre,
            Gems = Haulage.Rubies,
            Mine = (new Vector3(109.6f, 4, -23), new Vector3(20, 8, 14)),
            MinePlate = new Vector3(118, 0, -8),
            RefineryPlate = new Vector3(148.5f, 0, 13),
        },
        new()
        {
            Line = Line.Emerald,
            Land = SiteLine.Emerald,
            Tower = Places.EmeraldTower,
            Refinery = Places.EmeraldRefinery,
            Warehouse = Places.EmeraldWarehouse,
            Bay = Places.EmeraldBay,
            Ore = Haulage.EmeraldOre,
            Gems = Haulage.Emeralds,
            Mine = (new Vector3(139, 1, -73), new Vector3(16, 2, 14)),
            MinePlate = new Vector3(133.5f, 0, -68),
            RefineryPlate = new Vector3(138, 0, -112),
        },
    ];

    public required Line Line { get; init; }

    public required SiteLine Land { get; init; }

    /// <summary>Where the mine's tower stands.</summary>
    public required Place Tower { get; init; }

    public required Place Refinery { get; init; }

    public required Place Warehouse { get; init; }

    /// <summary>Where its lorries unload at the exchange.</summary>
    public required Place Bay { get; init; }

    public required Haulage Ore { get; init; }

    public required Haulage Gems { get; init; }

    /// <summary>The ground that opens the mine's upgrades when it is tapped.</summary>
    public required (Vector3 Middle, Vector3 Size) Mine { get; init; }

    /// <summary>Where a plate tells the ore in the mine.</summary>
    public required Vector3 MinePlate { get; init; }

    /// <summary>The same for the refinery.</summary>
    public required Vector3 RefineryPlate { get; init; }
}
