namespace Shaftwell.Scene;

/// <summary>
/// What tells the rounds of a vehicle's parts apart by their shape: with each, something else stands out of the bed, the roof and the wheels.
/// Only the first round has none of it.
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
        var (ink, trim, storeys) = (coat.Ink, coat.Trim, coat.Storeys);

        switch (coat.Gear)
        {
            case 1:
                // Tall posts with a ball. In front they would hide the cab.
                var height = 1 + (0.5f * storeys);

                foreach (var post in mesh.At(0, -0.6f, 0.1f - end).Row(2, (2 * side) - 0.2f))
                {
                    post.Lathe(
                        [(0.3f, 0), (0.26f, height), (0.62f, height + 0.2f), (0.74f, height + 0.7f), (0.5f, height + 1.2f), (0, height + 1.4f)],
                        band => band == 0 ? trim : ink,
                        segments: 6);
                }

                break;
            case 2:
                // Thick pipes along both sides, one below the other: what it carries stays in sight.
                var length = (2 * end) + 0.4f;

                foreach (var edge in mesh.BothSides())
                {
                    for (var i = 0; i < storeys; i++)
                    {
                        edge.At(side - 0.05f, 0.1f - (0.7f * i), -end - 0.2f, pitch: 90).Lathe(
                            [
                                (0, 0), (0.44f, 0.05f), (0.44f, 0.6f), (0.4f, 0.6f), (0.4f, length - 0.6f), (0.44f, length - 0.6f),
                                (0.44f, length), (0, length + 0.2f),
                            ],
                            band => band == 3 ? ink : trim,
                            segments: 6);
                    }
                }

                break;
            case 3:
                // Wings over the back, as on a racing car.
                foreach (var strut in mesh.At(0, -0.3f, 0.2f - end).Row(2, (2 * side) - 0.6f))
                {
                    strut.Box(0.22f, 0.35f + (0.8f * storeys), 0.5f, trim, 0);
                }

                for (var i = 1; i <= storeys; i++)
                {
                    mesh.At(0, 0.8f * i, 0.2f - end, pitch: -12).Box((2 * side) + 0.9f, 0.24f, 1.3f, ink, 0.1f);
                }

                break;
        }
    }

    /// <param name="mesh">In the middle of the roof.</param>
    /// <param name="side">From there to its edge beside it.</param>
    /// <param name="end">From there to its edge in front.</param>
    /// <param name="coat">Which gear, and how much.</param>
    public static void OnRoof(MeshBuilder mesh, float side, float end, in VehicleCoat coat)
    {
        var size = 0.85f + (0.15f * coat.Storeys);
        var trim = coat.Trim;

        switch (coat.Gear)
        {
            case 1:
                // A row of lamps.
                foreach (var lamp in mesh.At(0, 0, end - 0.1f, pitch: 90).Row(4, side * 0.6f))
                {
                    lamp.At(0, 0, 0, scale: size).Lathe(
                        [(0.2f, 0), (0.36f, 0.3f), (0.36f, 0.5f), (0, 0.55f)], band => band < 2 ? trim : Paint.Lamp, segments: 6);
                }

                break;
            case 2:
                // Two trumpets.
                foreach (var edge in mesh.BothSides())
                {
                    edge.At(side, 0.3f, -end, pitch: 80, scale: size).Lathe(
                        [(0.14f, 0), (0.17f, 1.3f), (0.34f, 1.8f), (0.62f, 2.1f), (0.5f, 2.1f), (0, 1.6f)],
                        static band => band < 4 ? Paint.Gold : Paint.Charcoal,
                        segments: 6);
                }

                break;
            case 3:
                // The horns of a bull.
                foreach (var edge in mesh.BothSides())
                {
                    var horn = edge.At(side - 0.2f, 0, 0, roll: -70, scale: size);
                    horn.Lathe([(0.36f, 0), (0.3f, 0.9f)], trim, segments: 6);
                    horn.At(0, 0.85f, 0, roll: 62).Lathe([(0.31f, 0), (0.2f, 0.7f), (0, 1.4f)], Paint.White, segments: 6);
                }

                break;
        }
    }

    /// <param name="mesh">On the ground below the middle of the vehicle.</param>
    /// <param name="side">From there to the outer edge of its guards.</param>
    /// <param name="radius">Of its wheels.</param>
    /// <param name="front">Where its bumper ends.</param>
    /// <param name="axles">Where they are.</param>
    /// <param name="coat">Which gear, and how much.</param>
    public static void AroundWheels(MeshBuilder mesh, float side, float radius, float front, ReadOnlySpan<float> axles, in VehicleCoat coat)
    {
        var (ink, size) = (coat.Ink, 0.85f + (0.15f * coat.Storeys));

        switch (coat.Gear)
        {
            case 1:
                // A blade that clears the road.
                foreach (var half in mesh.BothSides())
                {
                    var blade = half.At(side * 0.52f, 0.1f, front + 0.15f, yaw: 16);
                    blade.Box(side * 1.12f, radius * 2 * size, 0.3f, ink, 0.1f);
                    blade.At(0, radius * 2 * size, 0).Box(side * 1.12f, 0.24f, 0.44f, coat.Trim, 0.08f);
                }

                break;
            case 2:
                // Hubs like those of a chariot.
                foreach (var edge in mesh.BothSides())
                {
                    foreach (var z in axles)
                    {
                        edge.At(side - 0.2f, radius, z, roll: -90, scale: size).Lathe(
                            [(0.5f, 0), (0.56f, 0.25f), (0.26f, 0.45f), (0, 1.1f)], static band => band < 2 ? Paint.White : Paint.Gold, segments: 6);
                    }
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
