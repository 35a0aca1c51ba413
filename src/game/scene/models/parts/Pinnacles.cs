namespace Shaftwell.Scene;

/// <summary>What stands on top of a tower. Where it can get no higher, another one shows from afar that something has been bought.</summary>
internal static class Pinnacles
{
    /// <summary>From the humblest on.</summary>
    private static readonly Action<MeshBuilder, Palette>[] All = [DrawSpire, DrawDome, DrawCoin, DrawGem];

    /// <param name="roof">Of a tower that is about as wide as 3 metres.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="turn">From 1. Each has another shape than the one before. When there have been all, they come again in a crown, and larger.</param>
    public static void Pinnacle(this MeshBuilder roof, Palette palette, int turn)
    {
        var (round, which) = Math.DivRem(turn - 1, All.Length);
        var top = roof.At(0, 0, 0, scale: 1.2f + (0.15f * Math.Min(round, 3)));
        All[which](top, palette);

        if (round > 0)
        {
            top.Crown(1.9f, 1.9f);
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
