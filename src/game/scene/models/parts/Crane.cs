namespace Shaftwell.Scene;

/// <summary>Lifts loads off vehicles with a grab, for whatever unloads faster.</summary>
internal static class Crane
{
    /// <summary>How much longer its arm is each time, up to a length that is still in balance.</summary>
    private const float ReachStep = 0.16f;

    private const int MostSteps = 14;

    /// <param name="foot">On the ground. Its arm points to the left.</param>
    /// <param name="coat">How far it has come.</param>
    public static void Draw(MeshBuilder foot, MachineCoat coat)
    {
        var height = 3.4f + (0.7f * coat.Storeys);
        foot.Box(1.5f, 0.6f, 1.5f, Paint.DarkSteel, 0.14f);
        foot.Box(0.7f, height, 0.7f, coat.Ink, 0.1f);
        foot.At(0, height * 0.45f, 0).Box(0.78f, 0.5f, 0.78f, coat.Trim, 0);
        var reach = 2.4f + (ReachStep * Math.Min(coat.Turn - 1, MostSteps));
        var arm = foot.At(0, height, 0);
        arm.At((0.8f - reach) / 2, 0, 0).Box(reach + 1.6f, 0.6f, 0.7f, coat.Ink, 0.1f);
        arm.At(1.3f, -0.5f, 0).Box(1.1f, 1.3f, 1.3f, Paint.Charcoal, 0.14f);
        DrawGrab(arm.At(-reach, 0, 0), coat);
        arm.At(0, 0.5f, 0).Box(1.3f, 0.9f, 1.3f, Paint.Glass, 0);
        arm.At(0, 1.4f, 0).Box(1.6f, 0.35f, 1.6f, coat.Trim, 0.1f);
    }

    /// <summary>Two jaws on a rope.</summary>
    private static void DrawGrab(MeshBuilder top, MachineCoat coat)
    {
        top.At(0, -1, 0).Cylinder(0.1f, 1.1f, Paint.Charcoal, segments: 5);

        foreach (var jaw in top.At(0, -1.1f, 0).BothSides())
        {
            jaw.At(0.32f, 0, 0, roll: 24).Box(0.3f, 0.5f, 0.9f, coat.Trim, 0);
            jaw.At(0.45f, -0.75f, 0, roll: -20).Box(0.3f, 0.85f, 0.9f, coat.Trim, 0);
        }
    }
}
