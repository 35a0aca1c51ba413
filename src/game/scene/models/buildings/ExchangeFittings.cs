using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>What an exchange gets while it earns more: two towers, and between them money that nobody has time to put away.</summary>
internal static class ExchangeFittings
{
    private const int Storeys = 5;

    /// <summary>A wider one would hide the coin over the roof.</summary>
    private static readonly Vector3 Upwards = new(0, 0.6f, 0);

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier)
    {
        var side = tier == Building.Tiers ? 6 : 5.2f;
        return
        [
            Make(1, DrawTower, () => palette.OfRank.Cool, new Vector3(-side, 0, -1.5f)),
            Make(2, DrawCoins, () => palette.OfRank, new Vector3(0, 0, 4)),
            Make(3, DrawTower, () => palette.OfRank.Noble, new Vector3(side, 0, -1.5f)),
        ];
    }

    private static Extra Make<TLook>(int order, Action<MeshBuilder, TLook, int> draw, Func<TLook> look, Vector3 place) =>
        new(order, Storeys, Extra.Storeys(draw, look), place + new Vector3(0, Houses.PlinthHeight, 0), isStanding: true)
        {
            Room = Upwards,
        };

    private static void DrawTower(MeshBuilder tower, Ink ink, int storeys) =>
        tower.Floors(storeys + 1, 3.4f, ink).Dome(1.7f, 1.7f, Paint.White);

    private static void DrawCoins(MeshBuilder front, Palette palette, int storeys)
    {
        foreach (var side in front.BothSides())
        {
            side.At(4.2f, 0, 0).Box(3.4f, 0.7f, 2.8f, palette.Warm, 0.14f);
            side.At(4.2f, 0.7f, 0, scale: 2.8f).CoinPile(palette, 1 + (storeys * 2));
        }
    }
}
