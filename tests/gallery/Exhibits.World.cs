using System.Numerics;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Gallery;

/// <summary>Models, each on a piece of lawn, and places of the site.</summary>
internal static partial class Exhibits
{
    private static readonly Exhibit[] InWorld =
    [
        Site("first-day", -40, -40, 50, isNew: true),
        Site("waiting-mines", 4, -72, 50, isNew: true),
        Site("waiting-lands", 122, -42, 50, isNew: true),
        Site("site", -40, -40, 50),
        new Exhibit("guide-scene", GuidePage.PointIntoScene, IsFlat: false),
        Site("island", 47, -54, 135),
        Site("mini-mine", -11.8f, -55.4f, 50),
        Site("diamond-mine", 38, -70.3f, 50),
        Site("diamond-refinery", -0.2f, -116.4f, 50),
        Site("ruby-mine", 109.6f, -22.7f, 50),
        Site("ruby-refinery", 140, 20.2f, 50),
        Site("emerald-mine", 130, -70, 50),
        Site("emerald-refinery", 126, -110, 50),
        Site("mist", -30, -32, 72) with { Effect = static () => new DeferredFogEffect() },
        new Exhibit("pit-rings", PitRings.Create, IsFlat: false) { Spot = new Vector2(-42, -67.5f), HalfHeight = 27 },
        Works("diamond-rollers", 5, -115, 11),
        Works("ruby-drone", 107.6f, -13.4f, 11),
        Works("ruby-gate", 130, 17.5f, 13),
        Works("ruby-ridge", 118, -14.6f, 8),
        Works("emerald-filling", 130, -78.5f, 11),
        Works("emerald-yard", 117, -102.5f, 11),
        .. new[] { 0, 3, 7, 11 }.Select(layer => Pit($"quarry-{layer}", layer)),
        .. new[] { 0, 4, 8, 11 }.Select(DiamondPit),
        new Exhibit("trucks", () => TrucksPage.Open(seconds: 60), IsFlat: false)
        {
            Spot = new Vector2(24, -105),
            HalfHeight = 32,
        },
        Model("vehicles", Lineup.Vehicles),
        Model("machines", Lineup.Machines),
        Model("machine-tiers", Lineup.MachineTiers),
        Model("fleets", Lineup.Fleets),
        Model("loads", Lineup.Loads),
        Model("tiers", () => Lineup.Tiers(Palette.Gold)),
        Model("diamond-tiers", () => Lineup.Tiers(Palette.Diamond)),
        Model("ruby-tiers", () => Lineup.Tiers(Palette.Ruby)),
        Model("emerald-tiers", () => Lineup.Tiers(Palette.Emerald)),
        Model("stages", () => Lineup.Stages(Palette.Gold)),
        Model("christmas-tiers", () => Dressed(Lineup.Tiers(Palette.Gold))),
        Model("christmas-ruby-tiers", () => Dressed(Lineup.Tiers(Palette.Ruby))),
        Model("christmas-stages", () => Dressed(Lineup.Stages(Palette.Gold))),
        Model("christmas-vehicles", () => Dressed(Lineup.Vehicles())),
        .. Levels("refinery", 1, 4, tier => new Refinery(Palette.Gold, tier)),
        .. Levels("exchange", 1, 4, tier => new Exchange(Palette.Gold, tier)),
        .. Levels("tower", 1, 4, tier => new SiteTower(Palette.Gold, tier)),
        .. Levels("pithead", 1, 4, tier => new Pithead(Palette.Gold, tier)),
        .. Levels("warehouse", 0, 4, stage => new Warehouse(Palette.Gold, stage)),
        .. Levels("dumper", 0, 4, level => new Dumper(Palette.Gold, level)),
        .. Levels("lorry", 0, 4, level => new Lorry(Palette.Gold, level)),
        .. Levels("tanker", 0, 4, level => new Tanker(Palette.Emerald, level)),
        .. Levels("drone", 0, 4, level => new Drone(Palette.Ruby, level)),
        Model("exchanges", Lineup.Exchanges),
        Model("trading", Lineup.Trading),
        Model("pitheads", Lineup.Pitheads),
        Model("refineries", () => Lineup.Refineries(Line.Ruby)),
        Model("village", Lineup.VillageThings),
        Model("riches", () => Lineup.Riches(Palette.Gold)),
        Model("diamond-riches", () => Lineup.Riches(Palette.Diamond)),
        Model("foundry", () => new FoundryYard()),
        Model("helipad", () => new Helipad()),
        Model("helicopter", () => new Helicopter()),
        Model("excavator", () => new Excavator(Palette.Gold)),
        Model("loader", () => new Loader(Palette.Gold)),
        Model("bulldozer", () => new Bulldozer(Palette.Diamond)),
        Model("digger", () => new Digger() { Yaw = 40 }),
        Model("derrick", () => new Derrick()),
        Model("pump", () => new PumpJack()),
        Model("rock-layer", RockPages.Layer),
        Model("rock-field", RockPages.Field),
        Model("house", SandboxPages.House),
        Model("crowd", SandboxPages.Crowd) with { HalfHeight = 24 },
        Model("crowd-copies", SandboxPages.Copies),
        Model("lock", () => new LandLock(Palette.Gold)),
    ];

    /// <param name="name">What one types to see it.</param>
    /// <param name="x">On the island's map.</param>
    /// <param name="z">On the island's map.</param>
    /// <param name="halfHeight">In units of the world.</param>
    /// <param name="isNew">Whether the player has just begun.</param>
    private static Exhibit Site(string name, float x, float z, float halfHeight, bool isNew = false) =>
        new(name, () => new SitePage(isNew), IsFlat: false)
        {
            Spot = new Vector2(x, z),
            HalfHeight = halfHeight,
        };

    /// <summary>Machines at work; best seen with --strip.</summary>
    private static Exhibit Works(string name, float x, float z, float halfHeight) =>
        new(name, PlayedSite.Open, IsFlat: false)
        {
            Spot = new Vector2(x, z),
            HalfHeight = halfHeight,
        };

    private static Exhibit Pit(string name, int layer) =>
        new(name, () => new SitePage(quarryLayer: layer), IsFlat: false)
        {
            Spot = new Vector2(-42, -67.5f),
            HalfHeight = 27,
        };

    private static Exhibit DiamondPit(int layer) =>
        new($"diamond-pit-{layer}", () => DugPit.Open(layer, distance: 28), IsFlat: false)
        {
            Spot = new Vector2(38, -76),
            HalfHeight = 24,
        };

    private static Exhibit Model(string name, Func<SceneObject> create) =>
        new(name, () => new SceneObject("Stage") { create(), Lawn() }, IsFlat: false);

    private static IEnumerable<Exhibit> Levels(string name, int first, int last, Func<int, SceneObject> create) =>
        Enumerable.Range(first, last - first + 1)
            .Select(level => Model($"{name}-{level}", () => new Lineup(1, Vector2.Zero, -26, create(level))));

    /// <summary>The same things as they look at Christmas, in the light of its evening.</summary>
    private static Lineup Dressed(Lineup things)
    {
        foreach (var thing in things.Children)
        {
            Festive.Dress(thing);
        }

        things.Add(new SkyLight { Colours = ChristmasDecor.BlueHour });
        return things;
    }

    private static SceneObject Lawn()
    {
        var mesh = new MeshBuilder();
        mesh.Slab(Outlines.Round(600, 600, 10), -2, 0, new Ink(0x8DB84F, Surface.Lawn));
        return new SceneObject("Ground") { new Model { Mesh = mesh.Build(), IsStanding = true } };
    }
}
