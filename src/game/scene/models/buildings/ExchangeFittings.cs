using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there: two towers, and before each of them money that nobody has time to put away. The
/// sides take turns. Each purchase puts another roof on the tower and lays down a coin, and every second one brings a floor.
/// </summary>
internal static class ExchangeFittings
{
    /// <summary>So many floors the towers of each tier can have, and so large is what stands on them: they frame the house, and never dwarf it.</summary>
    private static readonly (int Floors, float Top)[] Towers = [(3, 0.75f), (4, 0.9f), (5, 0.95f), (5, 1)];

    private const int FirstFloors = 1;

    private const int MostCoins = 48;
    private const int CoinsInPile = 12;

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier)
    {
        var toTower = tier == Building.Tiers ? 6 : 5.2f;
        return
        [
            .. MakeSide(1, -1, toTower, () => (palette.OfRank, palette.OfRank.Cool, tier)),
            .. MakeSide(2, 1, toTower, () => (palette.OfRank, palette.OfRank.Noble, tier)),
        ];
    }

    private static Extra[] MakeSide(int order, int side, float toTower, Func<(Palette Palette, Ink Wall, int Tier)> look) =>
    [
        new(order, Extra.Storeys(DrawTower, look), new Vector3(side * toTower, Houses.PlinthHeight, -1.5f), isStanding: true)
        {
            IsReplaced = true, Room = Vector3.Zero,
        },
        new(order, Extra.Storeys(DrawCoins, look), new Vector3(side * 4.2f, Houses.PlinthHeight, 4), isStanding: true)
        {
            Room = Vector3.Zero,
        },
    ];

    /// <summary>When it can get no higher, its floors are clad with gold, one with each purchase, from the roof down.</summary>
    private static void DrawTower(MeshBuilder tower, (Palette Palette, Ink Wall, int Tier) look, int turn)
    {
        var (most, top) = Towers[look.Tier - 1];
        var floors = Math.Min(FirstFloors + (turn / 2), most);
        var clad = turn - (2 * (most - FirstFloors));
        tower.Floors(floors, 3, WallOf).At(0, 0, 0, scale: top).Pinnacle(look.Palette, turn);

        Ink WallOf(int floor) => clad >= floors - floor ? Paint.Gold : look.Wall;
    }

    /// <summary>When there is no more room, silver takes the place of gold, and gold that of silver.</summary>
    private static void DrawCoins(MeshBuilder place, (Palette Palette, Ink Wall, int Tier) look, int coins)
    {
        const float thickness = 0.45f;
        place.Box(3.4f, 0.7f, 3.2f, look.Palette.Warm, 0.14f);
        var piles = place.At(0, 0.7f, 0).Corners(0.8f, 0.75f).ToList();

        for (var coin = 0; coin < Math.Min(coins, MostCoins); coin++)
        {
            var ink = (coins - 1 - coin) / MostCoins % 2 == 0 ? look.Palette.Treasure : Paint.Steel;
            piles[coin / CoinsInPile].At(0, coin % CoinsInPile * thickness, 0).Stretch(1.8f, 2.5f, 1.8f).CoinPile(ink, 1);
        }
    }
}
