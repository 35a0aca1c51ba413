using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there: two towers, and between them money that nobody has time to put away. Each of them
/// rises storey by storey. Then another colour comes down from its top in the same way, and after that the next one: no purchase goes unseen.
/// </summary>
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
        new(order, int.MaxValue, Extra.Storeys(draw, look), place + new Vector3(0, Houses.PlinthHeight, 0), isStanding: true)
        {
            Room = Upwards,
        };

    private static void DrawTower(MeshBuilder tower, Ink ink, int turns)
    {
        const float width = 3.4f, height = 1.9f;

        foreach (var coat in Coats(turns, ink, Paint.Gold, Paint.Sky))
        {
            tower.Box(width, height, width, coat, 0.1f);
            tower.At(0, 0.5f, width / 2).Window(width / 2, 0.9f);
            tower = tower.At(0, height, 0);
        }

        tower.Box(width + 0.5f, 0.4f, width + 0.5f, Paint.White, 0.1f);
        tower.At(0, 0.4f, 0).Dome(width / 2, width / 2, Paint.White);
    }

    private static void DrawCoins(MeshBuilder front, Palette palette, int turns)
    {
        foreach (var side in front.BothSides())
        {
            side.At(4.2f, 0, 0).Box(3.4f, 0.7f, 2.8f, palette.Warm, 0.14f);

            foreach (var (storey, coat) in Coats(turns, palette.Treasure, Paint.White).Index())
            {
                side.At(4.2f, 0.7f + storey, 0, scale: 2.8f).CoinPile(coat, 2);
            }
        }
    }

    /// <summary>The colours of all storeys that stand, the lowest one first.</summary>
    private static IEnumerable<Ink> Coats(int turns, params Ink[] inks) =>
        Enumerable.Range(0, Math.Min(turns + 1, Storeys)).Select(fromTop => inks[(turns - fromTop) / Storeys % inks.Length]).Reverse();
}
