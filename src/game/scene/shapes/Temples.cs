namespace Shaftwell.Scene;

/// <summary>What money builds for itself.</summary>
internal static class Temples
{
    /// <summary>Two wide white steps; gives the place on top of them.</summary>
    public static MeshBuilder Steps(this MeshBuilder mesh, float width, float depth)
    {
        mesh.Box(width, 0.5f, depth, Paint.White, 0.14f);
        mesh.At(0, 0.45f, 0).Box(width - 0.8f, 0.5f, depth - 0.8f, Paint.White, 0.14f);
        return mesh.At(0, 0.92f, 0);
    }

    /// <summary>A row of columns across the front.</summary>
    public static void Columns(this MeshBuilder mesh, int count, float width, float z, float height, Ink capital)
    {
        foreach (var place in mesh.At(0, 0, z).Row(count, width / (count - 1)))
        {
            place.Column(height, capital);
        }
    }

    /// <summary>A round hall with windows all round under a golden dome.</summary>
    public static void Rotunda(this MeshBuilder mesh, Palette palette, float radius)
    {
        mesh.Cylinder(radius, 2, Paint.White, segments: 16);

        foreach (var wall in mesh.At(0, 0.5f, 0).Ring(8, radius - 0.05f))
        {
            wall.Box(0.5f, 1, 0.2f, Paint.Glass, 0);
        }

        mesh.At(0, 1.8f, 0).GoldDome(palette, radius * 0.96f);
    }
}
