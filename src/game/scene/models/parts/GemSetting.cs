namespace Shaftwell.Scene;

/// <summary>A large gem in a cup, for whoever finds gems. Claws hold it.</summary>
internal static class GemSetting
{
    /// <param name="place">On a roof, or on the ground.</param>
    /// <param name="coat">How large it is.</param>
    public static void Draw(MeshBuilder place, MachineCoat coat)
    {
        place.Box(2.3f, 0.35f, 2.3f, coat.Ink, 0.1f);
        var cup = place.At(0, 0.35f, 0, scale: 1.1f + (0.2f * coat.Storeys));
        cup.Lathe([(0.75f, 0), (0.45f, 0.3f), (1.05f, 0.85f), (0.85f, 0.85f)], coat.Trim, segments: 10);

        // Higher than others, so that one sees how it is cut, also from above.
        cup.At(0, 0.35f, 0).Lathe([(0.3f, 0), (1, 0.8f), (0.5f, 1.6f), (0, 1.65f)], Paint.Gem, 6, 5);

        foreach (var claw in cup.At(0, 0.7f, 0).Ring(4, 1.05f))
        {
            claw.Box(0.3f, 0.95f, 0.25f, coat.Trim, 0, lean: -0.35f);
        }
    }
}
