using Engine.Assets;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>
/// The models of a production line, as it grows. Each is known by its template, so that the site can wear other looks.
/// </summary>
public sealed class ProdlineAssetPack
{
    public static readonly ProdlineAssetPack Gold = new(Palette.Gold, Dumpers);

    private static readonly Dictionary<SiteLine, ProdlineAssetPack> Packs = new()
    {
        [SiteLine.Gold] = Gold,
        [SiteLine.Diamond] = new(Palette.Diamond, Dumpers),
        [SiteLine.Ruby] = new(Palette.Ruby, static palette =>
            Models("Drone", Drone.Levels, level => new Drone(palette, level))),
        [SiteLine.Emerald] = new(Palette.Emerald, static palette =>
            Models("Tanker", Tanker.Levels, level => new Tanker(palette, level))),
    };

    private ProdlineAssetPack(Palette palette, Func<Palette, Template[]> createOreVehicles)
    {
        Palette = palette;
        Mine = Models("Tower", SiteTower.Tiers, level => new SiteTower(palette, level + 1));
        Refinery = Models("Refinery", Scene.Refinery.Tiers, level => new Refinery(palette, level + 1));
        Warehouse = Models("Warehouse", Scene.Warehouse.Stages, stage => new Warehouse(palette, stage));
        OreVehicles = createOreVehicles(palette);
        Lorries = Models("Lorry", Lorry.Levels, level => new Lorry(palette, level));
    }

    public static IEnumerable<ProdlineAssetPack> All => Packs.Values;

    /// <summary>The exchange serves all lines.</summary>
    public static IReadOnlyList<Template> Exchange { get; } =
        Models("Exchange", Scene.Exchange.Tiers, level => new Exchange(Palette.Gold, level + 1));

    /// <summary>Where the gold line melts its nuggets.</summary>
    public static Template Kiln { get; } = new("Kiln", static () => new Kiln(Palette.Gold));

    /// <summary>Stands over the small mine.</summary>
    public static Template HeadFrame { get; } = new("HeadFrame", static () => new HeadFrame(Palette.Gold.Warm));

    /// <summary>The colours of them all.</summary>
    public Palette Palette { get; }

    /// <summary>By tier.</summary>
    public IReadOnlyList<Template> Mine { get; }

    /// <summary>By tier.</summary>
    public IReadOnlyList<Template> Refinery { get; }

    /// <summary>By the number of vehicles.</summary>
    public IReadOnlyList<Template> Warehouse { get; }

    /// <summary>By visual level.</summary>
    public IReadOnlyList<Template> OreVehicles { get; }

    /// <summary>By visual level.</summary>
    public IReadOnlyList<Template> Lorries { get; }

    public static ProdlineAssetPack Of(SiteLine line) => Packs[line];

    /// <summary>All of them, always in the same order.</summary>
    public IEnumerable<Template> GetAssets() => [.. Mine, .. Refinery, .. Warehouse, .. OreVehicles, .. Lorries];

    private static Template[] Dumpers(Palette palette) =>
        Models("Dumper", Dumper.Levels, level => new Dumper(palette, level));

    private static Template[] Models(string name, int count, Func<int, SceneObject> create) =>
        [.. Enumerable.Range(0, count).Select(level => new Template(name, () => create(level)))];
}
