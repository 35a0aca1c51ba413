using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the player see at once what he has taught the site: a fleet that brings its goods sooner races off in flames, and whatever finds, makes
/// or swallows more throws that up into the air.
/// </summary>
internal static class Demonstration
{
    /// <summary>More of them would hide what throws them.</summary>
    private const int Pieces = 5;

    /// <summary>By then all of them have come down.</summary>
    private const double Seconds = 2;

    /// <summary>What flies, by what makes a line give more of it.</summary>
    private static readonly (Func<Line, UpgradeTypes> Unit, Action<MeshBuilder, Palette> Draw)[] Yields =
    [
        (static line => line.Mine.GemChance, static (mesh, _) => mesh.Gem()),
        (static _ => UpgradeTypes.Diamond_Mine_GiantOreDumpsChance, static (mesh, palette) => mesh.Lump(0.8f, palette.Ore, 0.15f, 0.8f)),
        (static line => line.Refinery.Speed, Treasures.Treasure),
        (static line => line.Refinery.OrePerProduct, static (mesh, palette) => mesh.At(0, 0, 0, scale: 1.7f).Treasure(palette)),
        (static line => line.Refinery.Leftovers, DrawCoin),
        (static line => line.Refinery.Unloading, static (mesh, palette) => mesh.Lump(0.45f, palette.Ore, 0.15f, 0.7f)),
    ];

    /// <summary>What the bulldozer of the diamonds shows, by what it has learnt.</summary>
    private static readonly Dictionary<UpgradeTypes, Action<DiamondMineDiggingManager>> Drives = new()
    {
        [UpgradeTypes.Diamond_Mine_BulldozerMoveSpeed] = static pit =>
        {
            var flames = new Turbo(hasLights: false);
            pit.Bulldozer.Model.Add(flames);
            flames.Blow();
            pit.ShowSpeed();
        },
        [UpgradeTypes.Diamond_Mine_BulldozerLoadUnloadDuration] = static pit => pit.Bulldozer.ShowLoading(),
    };

    /// <summary>Coins fly out of the exchange for these.</summary>
    private static readonly UpgradeTypes[] PaysMore =
        [UpgradeTypes.ExchangeCoinsTrading, UpgradeTypes.BonusCoinsPerTime, UpgradeTypes.GoldMine_Exchange_MiracleDeal];

    /// <summary>Lets a vehicle come to where it is served faster now, while the view is still on its way there.</summary>
    /// <returns>That vehicle, if it is about such service.</returns>
    public static IImproved? CallCustomer(UnitModel unit)
    {
        var place = UpgradedBuilding.Find(unit.Group)?.SceneObject.WorldPosition ?? default;
        return FindStops(unit).MinBy(next => Vector3.DistanceSquared(next.Place, place))?.Call();
    }

    /// <param name="thing">What has become better.</param>
    /// <param name="unit">What the player has bought for it.</param>
    public static void Begin(IImproved thing, UnitModel unit)
    {
        foreach (var vehicle in Host.Current.Scene.All<RouteFollowerValuesBalancer>())
        {
            vehicle.ShowHaste(unit.Type);
        }

        foreach (var stop in Host.Current.Scene.AllRunning<NextCustomer>())
        {
            stop.FillUp(unit);
        }

        if (Drives.TryGetValue(unit.Type, out var drive) && Host.Current.Scene.First<DiamondMineDiggingManager>() is { } pit)
        {
            drive(pit);
        }

        (thing as StoreGrowth)?.Demonstrated?.Invoke();

        if (FindYield(unit) is { } draw && UpgradedBuilding.Find(unit.Group) is { } house)
        {
            Throw(draw, house.Palette, thing.Top);
        }
    }

    private static IEnumerable<NextCustomer> FindStops(UnitModel unit) =>
        Host.Current.Scene.AllRunning<NextCustomer>().Where(next => next.IsServedBy(unit));

    private static Action<MeshBuilder, Palette>? FindYield(UnitModel unit) =>
        Building.Of(unit.Group).Line is { } line ? Array.Find(Yields, yield => yield.Unit(line) == unit.Type).Draw
        : PaysMore.Contains(unit.Type) ? DrawCoin
        : null;

    private static void DrawCoin(MeshBuilder mesh, Palette palette) => mesh.Coin(palette, 0.8f, 0.24f, 10);

    private static void Throw(Action<MeshBuilder, Palette> draw, Palette palette, Vector3 from)
    {
        var fountain = Clouds.Fountain(SharedMesh.Of(draw, palette));
        var place = new SceneObject("Yield") { fountain };
        Host.Current.Scene.Add(place.At(from));
        fountain.Burst(Pieces);
        place.Sequence().Wait(Seconds).Then(place.Destroy);
    }
}
