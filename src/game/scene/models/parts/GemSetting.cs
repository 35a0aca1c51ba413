namespace Shaftwell.Scene;

/// <summary>A large gem on golden steps, for whoever finds gems. Every other time it stands in a crown, and then between lamps that search for more.</summary>
internal static class GemSetting
{
    /// <param name="place">On a roof, or on the ground.</param>
    /// <param name="coat">How large it is.</param>
    public static void Draw(MeshBuilder place, MachineCoat coat)
    {
        var size = 1.5f + (0.25f * coat.Storeys);
        place.Box(2.3f, 0.35f, 2.3f, coat.Ink, 0.1f);
        var steps = place.At(0, 0.35f, 0);

        for (var i = 0; i <= coat.Storeys; i++)
        {
            steps.At(0, i * 0.4f, 0).Cylinder(1.1f - (i * 0.15f), 0.4f, i % 2 == 0 ? Paint.Gold : coat.Trim, segments: 10);
        }

        steps.At(0, (coat.Storeys + 0.8f) * 0.4f, 0, scale: size).Gem();

        if (!coat.IsCrowned)
        {
            foreach (var lamp in steps.BothSides())
            {
                lamp.At(1.1f, 0, 0.9f).Box(0.7f, 0.75f, 0.5f, Paint.Charcoal, 0.1f);
                lamp.At(1.1f, 0.12f, 1.18f).Box(0.55f, 0.5f, 0.1f, Paint.Lamp, 0);
            }
        }
    }
}
