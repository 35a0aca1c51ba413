using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there: two towers, and beside its door money that nobody has time to put away. Each purchase
/// lays another coin on both sides, so large that the player can count them, and puts a floor under the towers.
/// </summary>
internal static class ExchangeFittings
{
    private static readonly Rings Floors = new(Most: 5, Height: 2);

    private const int MostCoins = 48;
    private const int CoinsInPile = 12;

    /// <summary>A wider one would hide the coin over the roof.</summary>
    private static readonly Vector3 Upwards = new(0, 0.6f, 0);

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier)
    {
        var side = tier == Building.Tiers ? 6 : 5.2f;
        return
        [
            Make(DrawTower, () => palette.OfRank.Cool, new Vector3(-side, 0, -1.5f), Upwards),
            Make(DrawTower, () => palette.OfRank.Noble, new Vector3(side, 0, -1.5f), Upwards),
            Make(DrawCoins, () => palette.OfRank, new Vector3(0, 0, 4), Vector3.Zero),
        ];
    }

    private static Extra Make<TLook>(Action<MeshBuilder, TLook, int> draw, Func<TLook> look, Vector3 place, Vector3 room) =>
        new(1, int.MaxValue, Extra.Storeys(draw, look), place + new Vector3(0, Houses.PlinthHeight, 0), isStanding: true) { Room = room };

    private static void DrawTower(MeshBuilder tower, Ink ink, int purchases) => Floors
        .Pile(tower, purchases, ink, static (floor, wall) => floor.Floor(3.4f, Floors.Height, wall))
        .Dome(1.8f, 1.7f, Paint.Gold);

    /// <summary>When there is no more room, silver takes the place of gold, and gold that of silver.</summary>
    private static void DrawCoins(MeshBuilder front, Palette palette, int purchases)
    {
        const float thickness = 0.45f;

        foreach (var side in front.BothSides())
        {
            var chest = side.At(4.2f, 0, 0);
            chest.Box(3.4f, 0.7f, 3.2f, palette.Warm, 0.14f);
            var piles = chest.At(0, 0.7f, 0).Corners(0.8f, 0.75f).ToList();

            for (var coin = 0; coin < Math.Min(purchases, MostCoins); coin++)
            {
                var ink = (purchases - 1 - coin) / MostCoins % 2 == 0 ? palette.Treasure : Paint.Steel;
                piles[coin / CoinsInPile].At(0, coin % CoinsInPile * thickness, 0).Stretch(1.8f, 2.5f, 1.8f).CoinPile(ink, 1);
            }
        }
    }
}
