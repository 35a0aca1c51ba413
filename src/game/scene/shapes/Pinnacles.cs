namespace Shaftwell.Scene;

/// <summary>
/// What stands on top of a mast or a post. With each turn another step lifts it up, as far as there is room, and all of them become richer. Gems come
/// last.
/// </summary>
internal static class Pinnacles
{
    private const int MostSteps = 3;
    private const float StepHeight = 0.55f;

    /// <param name="roof">Of a tower that is about as wide as 3 metres.</param>
    /// <param name="draw">One of those below.</param>
    /// <param name="turn">From 1.</param>
    public static void Pinnacle(this MeshBuilder roof, Action<MeshBuilder> draw, int turn)
    {
        var steps = Math.Min(turn, MostSteps);

        for (var step = 0; step < steps; step++)
        {
            roof.At(0, step * StepHeight, 0).Cylinder(1.45f + (0.2f * (steps - step)), StepHeight, Paint.White.Enriched(turn), segments: 12);
        }

        roof.At(0, StepHeight, 0).Ring(Riches.TurnsInGold(turn, pieces: 1), 1.85f).SetWithGems();
        draw(roof.At(0, steps * StepHeight, 0));
    }

    public static void Star(MeshBuilder foot)
    {
        foot.Box(1.8f, 0.5f, 1.8f, Paint.White, 0.1f);
        foot.At(0, 2.1f, 0, pitch: -20).Plate(Outlines.Star(2.1f, 1), 0.7f, Paint.Gold);
    }

    /// <summary>It leans back, so that one sees its face from above.</summary>
    public static void Coin(MeshBuilder foot)
    {
        foot.Box(2.4f, 0.6f, 1.6f, Paint.White, 0.1f);
        var coin = foot.At(0, 2.9f, -0.4f, pitch: 65);
        coin.Coin(Palette.Gold, 2.7f, 0.8f, 20);
        coin.At(0, 0.6f, 0, yaw: 45).Box(1.6f, 0.3f, 1.6f, Paint.Gold, 0);
    }

    public static void Cup(MeshBuilder foot)
    {
        foot.Lathe(
            [(1.2f, 0), (1.1f, 0.3f), (0.35f, 0.5f), (0.35f, 1), (1.4f, 1.7f), (1.7f, 3), (1.4f, 3), (0, 2.2f)],
            band => band == 6 ? Paint.Charcoal : Paint.Gold,
            segments: 12);

        foreach (var side in foot.BothSides())
        {
            side.At(1.5f, 2.6f, 0, roll: -90).Box(0.3f, 0.9f, 0.4f, Paint.Gold, 0.08f);
            side.At(2.3f, 2.75f, 0, roll: 160).Box(0.3f, 1.3f, 0.4f, Paint.Gold, 0.08f);
        }
    }

    /// <summary>With a jewel in it.</summary>
    public static void Crown(MeshBuilder foot)
    {
        foot.At(0, 0.2f, 0, scale: 2.2f).Gem();
        foot.Crown(1.9f, 1.9f);
    }

    /// <summary>It sticks in a rock.</summary>
    public static void Pick(MeshBuilder foot)
    {
        foot.Lump(1.4f, 1, 1.4f, Palette.Gold.Ore, 0.1f, 0.6f);
        var pick = foot.At(0, 0.3f, 0, roll: 14);
        pick.Box(0.45f, 4, 0.45f, Paint.Wood, 0.06f);
        pick.At(0, 3.2f, 0).Box(0.9f, 0.7f, 0.7f, Paint.DarkSteel, 0.1f);

        foreach (var side in pick.At(0, 3.55f, 0).BothSides())
        {
            side.At(0.3f, 0, 0, roll: -104).Lathe([(0.38f, 0), (0.32f, 1), (0, 2.3f)], Paint.Steel, 6);
        }
    }
}
