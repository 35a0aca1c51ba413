namespace Shaftwell.Scene;

/// <summary>A bowl of molten gold, for whoever makes more of it out of the same ore. Every other time it is heaped with bars instead.</summary>
internal static class Crucible
{
    /// <param name="foot">On the ground. About 3 metres around it are needed.</param>
    /// <param name="coat">How large it is.</param>
    public static void Draw(MeshBuilder foot, MachineCoat coat)
    {
        var size = 1 + (0.15f * coat.Storeys);
        var height = 0.8f + (0.5f * coat.Storeys);
        foot.Cylinder(1.15f * size, height, coat.Ink, segments: 10);
        var bowl = foot.At(0, height - 0.1f, 0, scale: size);
        bowl.Lathe(
            [(0.7f, 0), (1.3f, 0.5f), (1.5f, 1.2f), (1.65f, 1.25f), (1.65f, 1.55f), (1.3f, 1.55f), (0, 1.4f)],
            band => band switch { 3 or 4 => coat.Trim, 5 => Paint.Molten, _ => Paint.Gold },
            segments: 12);

        if (!coat.IsCrowned)
        {
            DrawBars(bowl.At(0, 1.4f, 0));
        }
    }

    private static void DrawBars(MeshBuilder gold)
    {
        foreach (var bar in gold.Row(2, 1))
        {
            bar.Bar(Palette.Gold, 0.95f, 0.6f, 2);
        }

        gold.At(0, 0.6f, 0).Bar(Palette.Gold, 0.95f, 0.6f, 2);
    }
}
