namespace Shaftwell.Scene;

/// <summary>
/// What tells the rounds of a vehicle's parts apart by their shape: each brings one large piece that a real one might have. Only the first
/// round has none.
/// </summary>
internal static class VehicleGear
{
    /// <summary>How many rounds it takes until the same gear comes back.</summary>
    public const int Count = 3;

    /// <param name="mesh">In the middle of the roof.</param>
    /// <param name="side">From there to its edge beside it.</param>
    /// <param name="end">From there to its edge in front.</param>
    /// <param name="coat">Which gear, and how much.</param>
    /// <returns>The middle of whatever is the roof now.</returns>
    public static MeshBuilder OnRoof(MeshBuilder mesh, float side, float end, in VehicleCoat coat)
    {
        switch (coat.Gear)
        {
            case 1:
                // A beam of light from door to door.
                var size = 0.4f + (0.1f * coat.Storeys);
                mesh.At(0, 0.1f, end - 0.1f).Box(1.8f * side, size, 0.5f, coat.Trim, 0.1f);
                mesh.At(0, 0.2f, end + 0.12f).Box(1.6f * side, size - 0.2f, 0.1f, Paint.Lamp, 0);
                return mesh;
            case 2:
                // A second cab on top of the first one.
                var height = 0.6f + (0.15f * coat.Storeys);
                mesh.At(0, 0.1f, 0).Box(1.6f * side, height, 1.6f * end, Paint.Glass, 0);
                mesh.At(0, 0.1f + height, 0).Box(1.8f * side, 0.3f, 1.8f * end, coat.Ink, 0.1f);
                return mesh.At(0, height + 0.2f, 0);
            default:
                return mesh;
        }
    }
}
