namespace Shaftwell.Scene;

/// <summary>
/// What tells the rounds of a vehicle's parts apart by their shape: each brings one large piece that a real one might have. Only the first
/// round has none.
/// </summary>
internal static class VehicleGear
{
    /// <summary>How many rounds it takes until the same gear comes back.</summary>
    public const int Count = 3;

    /// <param name="mesh">On the upper edge of its boards.</param>
    /// <param name="side">From the middle to the edge beside it.</param>
    /// <param name="end">From the middle to the edge behind it.</param>
    /// <param name="coat">Which gear, and how much.</param>
    public static void AroundBed(MeshBuilder mesh, float side, float end, in VehicleCoat coat)
    {
        var height = 0.6f + (0.25f * coat.Storeys);

        switch (coat.Gear)
        {
            case 1:
                // Ribs that hold up the boards.
                foreach (var edge in mesh.BothSides())
                {
                    foreach (var rib in edge.At(side - 0.05f, -1, 0, yaw: 90).Row(3, end * 0.7f))
                    {
                        rib.Box(0.5f, 0.9f + (0.2f * coat.Storeys), 0.4f, coat.Trim, 0.08f);
                    }
                }

                break;
            case 2:
                // Fins, which rise to the back.
                foreach (var edge in mesh.BothSides())
                {
                    edge.At(side - 0.12f, -0.1f, 0, yaw: 90)
                        .Plate([new(-end * 0.3f, 0), new(end, 0), new(end + 0.1f, height), new(end * 0.2f, height)], 0.4f, coat.Ink, coat.Trim);
                }

                break;
            case 3:
                // A high wall behind the cab, with a brim.
                mesh.At(0, -0.1f, end - 0.2f).Box(2 * side, height, 0.3f, coat.Ink, 0);
                mesh.At(0, height - 0.1f, end - 0.3f).Box((2 * side) + 0.2f, 0.3f, 0.7f, coat.Trim, 0.1f);
                break;
        }
    }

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

    /// <param name="mesh">On the ground below the middle of the vehicle.</param>
    /// <param name="side">From there to the outer edge of its guards.</param>
    /// <param name="radius">Of its wheels.</param>
    /// <param name="front">Where its bumper ends.</param>
    /// <param name="axles">Where the first one and the last one are.</param>
    /// <param name="coat">Which gear, and how much.</param>
    public static void AroundWheels(MeshBuilder mesh, float side, float radius, float front, (float First, float Last) axles, in VehicleCoat coat)
    {
        var size = 0.85f + (0.15f * coat.Storeys);

        switch (coat.Gear)
        {
            case 1:
                // A blade that clears the road.
                foreach (var half in mesh.BothSides())
                {
                    var blade = half.At(side * 0.52f, 0.1f, front + 0.15f, yaw: 16);
                    blade.Box(side * 1.12f, radius * 2 * size, 0.3f, coat.Ink, 0.1f);
                    blade.At(0, radius * 2 * size, 0).Box(side * 1.12f, 0.24f, 0.44f, coat.Trim, 0.08f);
                }

                break;
            case 2:
                // A tank on each side.
                var length = axles.First - axles.Last - (1.6f * radius);

                foreach (var edge in mesh.BothSides())
                {
                    edge.At(side, radius * 1.1f, (axles.First + axles.Last - length) / 2, pitch: 90)
                        .Cylinder(0.5f * size, length, coat.Trim, rim: 0.12f, segments: 8, hasBase: true);
                }

                break;
            case 3:
                // Two large lamps on a bar.
                mesh.At(0, radius * 1.7f, front).Box(side * 1.9f, 0.26f, 0.3f, coat.Trim, 0.08f);
                mesh.At(0, radius * 1.9f, front + 0.1f).Headlights(side * 1.1f, 0.52f * size);
                break;
        }
    }
}
