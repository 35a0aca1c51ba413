using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Two wheels that turn together. Their middle is where the axle is.</summary>
internal sealed class Axle : Part
{
    private readonly float radius;
    private float angle;

    public Axle(AxleLook look, float z)
        : base("Axle", SharedMesh.Of(Draw, look), new Vector3(0, look.Radius, z))
    {
        radius = look.Radius;
        Near = Get<Model>()!;
        Far = new Model { Mesh = SharedMesh.Of(DrawFar, look), Enabled = false };
        Add(Far);
    }

    public Model Near { get; }

    /// <summary>Half the triangles, for a player who is too far away to see the wheels turn.</summary>
    public Model Far { get; }

    public void Drive(float way)
    {
        angle = (angle + (way / radius)) % MathF.Tau;
        Pitch = float.RadiansToDegrees(angle);
    }

    private static void Draw(MeshBuilder mesh, AxleLook look)
    {
        foreach (var side in mesh.BothSides())
        {
            DrawWheel(side.At(look.Track / 2, 0, 0, roll: -90), look);
        }
    }

    private static void DrawFar(MeshBuilder mesh, AxleLook look)
    {
        var (radius, half) = (look.Radius, look.Width / 2);

        foreach (var side in mesh.BothSides())
        {
            side.At(look.Track / 2, 0, 0, roll: -90).Lathe(
                [(radius, -half), (radius * 0.96f, half), (radius * 0.58f, half), (0, half + 0.07f)],
                band => band < 2 ? Paint.Tyre : look.Hub,
                segments: 8);
        }
    }

    private static void DrawWheel(MeshBuilder mesh, AxleLook look)
    {
        const int segments = 12;
        var (radius, half) = (look.Radius, look.Width / 2);
        (float Radius, float Height)[] profile =
        [(radius, -half), (radius, half - 0.12f), (radius * 0.86f, half), (radius * 0.58f, half), (0, half + 0.07f)];
        var grid = new Vector3[segments, profile.Length];

        for (var ring = 0; ring < segments; ring++)
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.Tau / segments);

            for (var point = 0; point < profile.Length; point++)
            {
                // Every third step of the tread is a groove, so that one sees the wheel turn.
                var depth = point < 2 && ring % 3 == 0 ? 0.9f : 1;
                var (reach, height) = profile[point];
                grid[ring, point] = new Vector3(cos * reach * depth, height, sin * reach * depth);
            }
        }

        mesh.Loft(grid, true, (_, band) => band < 3 ? Paint.Tyre : look.Hub);
    }
}

/// <param name="Radius">Of the wheels.</param>
/// <param name="Width">Of one tyre.</param>
/// <param name="Track">From the middle of one wheel to the middle of the other.</param>
/// <param name="Hub">What one sees turn.</param>
internal readonly record struct AxleLook(float Radius, float Width, float Track, Ink Hub);
