namespace Shaftwell.Scene;

/// <summary>The bulldozer's way down. Most of it lies under ground that the digger has not reached yet.</summary>
public sealed class PitRamp() : Structure("PitRamp", SharedMesh.Of(Draw))
{
    private const float Width = 4.4f;

    /// <summary>How far it reaches beyond both ends of the slope.</summary>
    private const float Overlap = 0.8f;

    private const float PlankDistance = 0.9f;

    private static void Draw(MeshBuilder mesh)
    {
        var way = PitPlan.RampFoot(Quarry.Layers - 1) - PitPlan.RampTop;
        var length = way.Length() + (2 * Overlap);
        var slope = float.RadiansToDegrees(MathF.Atan2(-way.Y, way.Z));
        var ramp = mesh.At(PitPlan.RampTop).At(0, 0, 0, pitch: slope).At(0, -0.4f, -Overlap);
        ramp.At(0, 0, length / 2).Box(Width, 0.32f, length, Paint.DarkWood, 0);

        for (var i = 0; i < length / PlankDistance; i++)
        {
            ramp.At(0, 0.26f, (i + 0.4f) * PlankDistance)
                .Box(Width - 0.3f, 0.14f, 0.74f, Paint.Wood.Shade(i % 2 == 0 ? 1.08f : 1.2f), 0);
        }

        foreach (var side in ramp.BothSides())
        {
            side.At(Width / 2, 0, length / 2).Box(0.34f, 0.75f, length, Palette.Diamond.Bright, 0.08f);

            for (var z = 0.6f; z < length; z += 2.4f)
            {
                side.At(Width / 2, -0.02f, z).Box(0.38f, 0.8f, 1.2f, Palette.Diamond.Warm, 0.08f);
            }
        }
    }
}
