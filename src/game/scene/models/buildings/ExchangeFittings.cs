using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there: better prices raise its towers, faster unloading brings a crane, faster loading crates,
/// extra coins lie in piles, and double pay is a matter of lucky stars. All of it stays. It only gathers and grows, and its next stage is richer.
/// How fast the lorries are shows on them.
/// </summary>
internal static class ExchangeFittings
{
    /// <summary>Its upgrades.</summary>
    private const int BetterPrices = 0, Unloading = 1, Loading = 3, ExtraCoins = 4, DoublePay = 5;

    /// <summary>So many floors the towers of each tier can have, and so large is what stands on them: they frame the house, and never dwarf it.</summary>
    private static readonly (int Floors, float Top)[] Towers = [(3, 0.75f), (4, 0.9f), (5, 0.95f), (5, 1)];

    private const int FirstFloors = 1;

    private const int MostSections = 12;
    private const int MostCrates = 12;

    /// <param name="exchange">Wears all of it.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static void Fit(Exchange exchange, Palette palette, int tier)
    {
        var toTower = tier == Building.Tiers ? 6 : 5.2f;
        exchange.EquipFor(
            BetterPrices,
            Stand(1, DrawTower, () => (palette.OfRank.Cool, tier), new Vector3(-toTower, 0, -1.5f)),
            Stand(2, DrawTower, () => (palette.OfRank.Noble, tier), new Vector3(toTower, 0, -1.5f)));
        exchange.EquipFor(Unloading, Stand(1, DrawCrane, () => palette.OfRank, new Vector3(-5.2f, 0, 4.6f)));
        exchange.EquipFor(Loading, Stand(1, DrawCrates, () => palette.OfRank, new Vector3(8.4f, 0, 2.6f)));
        exchange.EquipFor(ExtraCoins, Stand(1, DrawCoins, () => palette.OfRank, new Vector3(4.6f, 0, 4.3f)));
        exchange.EquipFor(DoublePay, Stand(1, DrawStars, () => palette.OfRank, new Vector3(1, 0, 5.1f)));
    }

    private static Extra Stand<TLook>(int order, Action<MeshBuilder, TLook, int> draw, Func<TLook> look, Vector3 place) =>
        new(order, Extra.Storeys(draw, look), place with { Y = Houses.PlinthHeight }, isStanding: true) { Room = Vector3.Zero };

    /// <summary>When it can get no higher, its floors are clad with gold, one with each purchase, from the roof down.</summary>
    private static void DrawTower(MeshBuilder tower, (Ink Wall, int Tier) look, int turn)
    {
        var (most, top) = Towers[look.Tier - 1];
        var floors = Math.Min(FirstFloors + (turn / 2), most);
        var clad = turn - (2 * (most - FirstFloors));
        tower.Floors(floors, 3, WallOf).At(0, 0, 0, scale: top).Pinnacle(Pinnacles.Crown, turn);

        Ink WallOf(int floor) => clad >= floors - floor ? Paint.Gold : look.Wall;
    }

    /// <summary>Section by section it gets higher, and then each of them is clad with gold.</summary>
    private static void DrawCrane(MeshBuilder place, Palette palette, int turn)
    {
        const float height = 0.22f;
        place.Box(1.9f, 0.5f, 1.9f, Paint.DarkSteel, 0.14f);
        var mast = place.At(0, 0.5f, 0);

        foreach (var (section, riches) in Hoards.Gather(turn, MostSections))
        {
            var ink = section % 2 == 0 ? palette.Warm : Paint.White;
            mast.At(0, section * height, 0).Box(1.1f, height, 1.1f, riches > 0 ? Paint.Gold : ink, 0.06f);
        }

        Crane.Draw(mast.At(0, Math.Min(turn, MostSections) * height, 0, yaw: 180), new MachineCoat(palette.Warm, 1));
    }

    private static void DrawCrates(MeshBuilder place, Palette palette, int turn)
    {
        const float size = 1.25f;
        const int inLayer = 4;
        place.Box(2.8f, 0.3f, 2.6f, palette.Cool, 0.08f);

        foreach (var (crate, riches) in Hoards.Gather(turn, MostCrates))
        {
            var layer = place.At(0, 0.3f + (crate / inLayer * size), 0, yaw: crate / inLayer * 8).Corners(0.64f, 0.64f);
            layer.ElementAt(crate % inLayer).Crate(size, riches > 0 ? Paint.Gold : Paint.Wood);
        }
    }

    private static void DrawCoins(MeshBuilder place, Palette palette, int turn)
    {
        const float thickness = 0.55f;
        const int piles = 4;
        place.Box(3.8f, 0.7f, 3.4f, palette.Cool, 0.14f);
        var feet = place.At(0, 0.7f, 0).Corners(0.9f, 0.8f).ToList();

        for (var coin = 0; coin < turn; coin++)
        {
            feet[coin % piles].At(0, coin / piles * thickness, 0).Stretch(2, thickness / 0.18f, 2).CoinPile(Paint.Gold, 1);
        }
    }

    private static void DrawStars(MeshBuilder place, Palette palette, int turn)
    {
        place.Cylinder(1.1f, 0.7f, palette.Noble, segments: 12);
        place.At(0, 0.7f, 0, scale: 0.75f).Pinnacle(Pinnacles.Star, turn);
    }
}
