namespace Shaftwell.Scene;

/// <summary>
/// A bowl of molten gold, for whoever makes more of it out of the same ore. Each time it comes back larger, with one more layer of bars
/// on it: so one sees from afar how much it brings.
/// </summary>
internal static class Crucible
{
    /// <summary>Higher ones would hide the kiln.</summary>
    private const int MostLayers = 5;

    private const int Sizes = 5;

    /// <param name="foot">On the ground. About 3 metres around it are needed.</param>
    /// <param name="coat">How large it is.</param>
    public static void Draw(MeshBuilder foot, MachineCoat coat)
    {
        var growth = Math.Min(coat.Turn, Sizes);
        var size = 0.75f + (0.11f * growth);
        var height = 0.6f + (0.22f * growth);
        foot.Cylinder(1.15f * size, height, Paint.DarkSteel.Enriched(coat.Turn, piece: 2), segments: 10);
        var bowl = foot.At(0, height - 0.1f, 0, scale: size);
        bowl.Lathe(
            [(0.7f, 0), (1.3f, 0.5f), (1.5f, 1.2f), (1.65f, 1.25f), (1.65f, 1.55f), (1.3f, 1.55f), (0, 1.4f)],
            band => band == 5 ? Paint.Molten : coat.Trim,
            segments: 12);

        for (var layer = 0; layer < Math.Min(coat.Turn - 1, MostLayers); layer++)
        {
            DrawBars(bowl.At(0, 1.4f + (layer * 0.5f), 0, yaw: layer * 90, scale: 1 - (layer * 0.08f)));
        }
    }

    private static void DrawBars(MeshBuilder gold)
    {
        foreach (var bar in gold.Row(2, 1.05f))
        {
            bar.Bar(Palette.Gold, 0.95f, 0.56f, 2.1f);
        }
    }
}
