namespace Shaftwell.Scene;

/// <summary>What stands on top of a tower. Where it can get no higher, another one shows from afar that something has been bought.</summary>
internal static class Pinnacles
{
    /// <summary>The first ones are roofs. They never come back, and only a tower begins with them.</summary>
    public const int Plain = 2;

    /// <summary>
    /// Each has another outline than the one before. Their sizes let none look smaller than that to the player, who sees them from above: he
    /// has paid for it.
    /// </summary>
    private static readonly (Action<MeshBuilder, Palette> Draw, float Size)[] All =
    [
        (DrawSpire, 1.1f), (DrawDome, 1.1f), (DrawCoin, 1.09f), (DrawStar, 1.11f), (DrawCup, 0.95f), (DrawJewel, 1.14f), (DrawPlanet, 0.86f),
        (DrawCrown, 1.02f),
    ];

    /// <summary>So often the others come back on one more step of gold: what the player buys later is never less than what he had.</summary>
    private const int MostSteps = 4;

    private const float StepHeight = 0.7f;

    /// <summary>By what share it is larger on each step.</summary>
    private const float Growth = 0.05f;

    /// <param name="roof">Of a tower that is about as wide as 3 metres.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="turn">From 1.</param>
    public static void Pinnacle(this MeshBuilder roof, Palette palette, int turn)
    {
        // Below zero for the plain ones.
        var (round, index) = Math.DivRem(turn - 1 - Plain, All.Length - Plain);
        var steps = Math.Min(round, MostSteps);

        for (var i = 0; i < steps; i++)
        {
            roof.At(0, i * StepHeight, 0).Cylinder(1.5f + (0.15f * (steps - i)), StepHeight, i % 2 == 0 ? Paint.Gold : Paint.White, segments: 12);
        }

        var (draw, size) = All[index + Plain];
        draw(roof.At(0, steps * StepHeight, 0, scale: size * (1 + (steps * Growth))), palette);
    }

    private static void DrawSpire(MeshBuilder roof, Palette palette)
    {
        roof.Lathe([(1.8f, 0), (0.2f, 3.2f)], palette.Warm, segments: 10);
        roof.At(0, 3, 0).Dome(0.5f, 0.6f, Paint.Gold);
    }

    private static void DrawDome(MeshBuilder roof, Palette palette) => roof.Dome(1.8f, 1.7f, Paint.Gold);

    private static void DrawCoin(MeshBuilder roof, Palette palette)
    {
        roof.Box(1.8f, 0.5f, 1.8f, palette.Noble, 0.1f);
        roof.At(0, 2, -0.25f, pitch: 90).Coin(palette, 1.7f, 0.5f, 18);
    }

    private static void DrawStar(MeshBuilder roof, Palette palette)
    {
        const int points = 5;
        var outline = new Vector2[2 * points];

        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 2.1f : 1);
        }

        roof.Box(1.8f, 0.5f, 1.8f, palette.Noble, 0.1f);
        roof.At(0, 2.1f, 0, pitch: -20).Plate(outline, 0.7f, Paint.Gold);
    }

    private static void DrawCup(MeshBuilder roof, Palette palette)
    {
        roof.Lathe(
            [(1.2f, 0), (1.1f, 0.3f), (0.35f, 0.5f), (0.35f, 1), (1.4f, 1.7f), (1.7f, 3), (1.4f, 3), (0, 2.2f)],
            band => band == 6 ? Paint.Charcoal : Paint.Gold,
            segments: 12);

        foreach (var side in roof.BothSides())
        {
            side.At(1.5f, 2.6f, 0, roll: -90).Box(0.3f, 0.9f, 0.4f, Paint.Gold, 0.08f);
            side.At(2.3f, 2.75f, 0, roll: 160).Box(0.3f, 1.3f, 0.4f, Paint.Gold, 0.08f);
        }
    }

    private static void DrawCrown(MeshBuilder roof, Palette palette)
    {
        DrawJewel(roof, palette);
        roof.Crown(1.9f, 1.9f);
    }

    private static void DrawPlanet(MeshBuilder roof, Palette palette)
    {
        var planet = roof.At(0, 1.5f, 0, pitch: 14, roll: -20);
        planet.Ball(1.3f, palette.Cool);
        planet.Lathe([(1.7f, 0), (2.5f, -0.12f), (2.5f, 0.12f), (1.7f, 0.12f), (1.7f, 0)], Paint.Gold, segments: 16);
    }

    private static void DrawJewel(MeshBuilder roof, Palette palette)
    {
        roof.Box(1.4f, 0.4f, 1.4f, Paint.Gold, 0.1f);
        roof.At(0, 0.2f, 0, scale: 2.2f).Gem();
    }
}
