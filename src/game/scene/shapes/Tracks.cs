namespace Shaftwell.Scene;

/// <summary>What heavy things move on.</summary>
internal static class Tracks
{
    /// <summary>Small wheels with a flange at some places along z.</summary>
    public static void RailWheels(this MeshBuilder mesh, Ink ink, params ReadOnlySpan<float> places)
    {
        foreach (var side in mesh.BothSides())
        {
            foreach (var z in places)
            {
                side.At(0.62f, 0.4f, z, roll: -90).Cylinder(0.4f, 0.24f, ink, rim: 0.05f, segments: 9);
            }
        }
    }

    /// <summary>A crawler track along z with its wheels on both sides.</summary>
    public static void Track(this MeshBuilder mesh, float length, float height, float width)
    {
        const int steps = 6;
        const float plate = 0.6f;
        var (radius, middle) = (height / 2, (length - height) / 2);
        var outline = new Vector2[(steps + 1) * 2];

        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos((i * MathF.PI / steps) - (MathF.PI / 2));
            outline[i] = new Vector2(middle + (cos * radius), radius + (sin * radius));
            outline[i + steps + 1] = new Vector2(-middle - (cos * radius), radius - (sin * radius));
        }

        mesh = mesh.At(0, 0, 0, yaw: -90);
        mesh.Plate(outline, width, Paint.Charcoal, Paint.Tyre, 0.1f);

        foreach (var wheel in mesh.At(0, radius, (-width / 2) - 0.07f, pitch: 90).Row(5, (length - height) / 4.4f))
        {
            wheel.Cylinder(height * 0.26f, width + 0.14f, Paint.Steel, rim: 0, segments: 7, hasBase: true);
        }

        for (var x = plate / 2 - middle; x < middle; x += plate)
        {
            mesh.At(x, height - 0.05f, 0).Box(0.2f, 0.12f, width + 0.1f, Paint.Charcoal.Shade(1.25f), 0);
        }
    }
}
