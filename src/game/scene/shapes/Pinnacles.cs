namespace Shaftwell.Scene;

/// <summary>What stands on top of a tower. Where it can get no higher, another one shows from afar that something has been bought.</summary>
internal static class Pinnacles
{
    /// <summary>From the humblest on. Jewels follow.</summary>
    private static readonly Action<MeshBuilder, Palette>[] All = [DrawSpire, DrawDome, DrawCoin];

    /// <summary>More of them would touch each other.</summary>
    private const int MostInCrown = 8;

    /// <param name="roof">Of a tower that is about as wide as 3 metres.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="turn">From 1. Each is richer than the one before. In the end each is a new jewel, and those before it adorn its crown.</param>
    public static void Pinnacle(this MeshBuilder roof, Palette palette, int turn)
    {
        var top = roof.At(0, 0, 0, scale: 1.2f);

        if (turn <= All.Length)
        {
            All[turn - 1](top, palette);
            return;
        }

        var jewel = turn - All.Length - 1;
        top.Box(1.4f, 0.4f, 1.4f, Paint.Gold, 0.1f);
        top.At(0, 0.2f, 0, scale: 2.2f).Gem(Splendour.Jewel(jewel));

        if (jewel > 0)
        {
            top.Crown(1.9f, 1.9f);
        }

        foreach (var (i, place) in top.At(0, 0.2f, 0).Ring(MostInCrown, 2.1f).Take(jewel).Index())
        {
            place.At(0, 0, 0, scale: 0.9f).Gem(Splendour.Jewel(jewel - 1 - i));
        }
    }

    private static void DrawDome(MeshBuilder roof, Palette palette) => roof.Dome(1.8f, 1.7f, Paint.Gold);

    private static void DrawSpire(MeshBuilder roof, Palette palette)
    {
        roof.Lathe([(1.8f, 0), (0.2f, 3.2f)], palette.Warm, segments: 10);
        roof.At(0, 3, 0).Dome(0.5f, 0.6f, Paint.Gold);
    }

    private static void DrawCoin(MeshBuilder roof, Palette palette)
    {
        roof.Box(1.4f, 0.5f, 1.4f, palette.Noble, 0.1f);
        roof.At(0, 2, -0.25f, pitch: 90).Coin(palette, 1.7f, 0.5f, 18);
    }
}
