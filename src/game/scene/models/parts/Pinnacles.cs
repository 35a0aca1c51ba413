namespace Shaftwell.Scene;

/// <summary>What stands on top of a tower. Where it can get no higher, another one shows from afar that something has been bought.</summary>
internal static class Pinnacles
{
    /// <summary>From the humblest on.</summary>
    private static readonly Action<MeshBuilder, Palette>[] All = [DrawSpire, DrawDome, DrawCoin, DrawGem];

    /// <summary>More of them would touch each other.</summary>
    private const int MostJewels = 8;

    /// <param name="roof">Of a tower that is about as wide as 3 metres.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="turn">From 1. Each is richer than the one before. The last one stays, and gets a crown with ever more jewels.</param>
    public static void Pinnacle(this MeshBuilder roof, Palette palette, int turn)
    {
        var top = roof.At(0, 0, 0, scale: 1.2f);
        All[Math.Min(turn, All.Length) - 1](top, palette);

        if (turn <= All.Length)
        {
            return;
        }

        top.Crown(1.9f, 1.9f);

        foreach (var place in top.At(0, 0.2f, 0).Ring(MostJewels, 2.1f).Take(turn - All.Length - 1))
        {
            place.At(0, 0, 0, scale: 0.9f).Gem();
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

    private static void DrawGem(MeshBuilder roof, Palette palette)
    {
        roof.Box(1.4f, 0.4f, 1.4f, Paint.Gold, 0.1f);
        roof.At(0, 0.2f, 0, scale: 2.2f).Gem();
    }
}
