namespace Shaftwell.Scene;

/// <summary>What makes a house a factory.</summary>
internal static class Works
{
    /// <summary>Of a tower.</summary>
    public const float FloorHeight = 1.6f;

    /// <summary>A chimney with rings. It smokes.</summary>
    public static void Chimney(this MeshBuilder mesh, float height, Ink ink, Ink rings, float radius)
    {
        mesh.At(0, height, 0).Smoke(radius * 1.5f);
        mesh.Stack(height, ink, rings, radius);
    }

    /// <summary>The same without smoke, which would hide whatever is small.</summary>
    public static void Stack(this MeshBuilder mesh, float height, Ink ink, Ink rings, float radius) => mesh.Lathe(
        [
            (radius * 1.2f, 0), (radius * 1.1f, height * 0.36f), (radius * 1.03f, height * 0.6f),
            (radius * 0.95f, height * 0.86f), (radius * 1.2f, height * 0.87f), (radius * 1.2f, height),
            (radius * 0.75f, height), (radius * 0.7f, height * 0.9f), (0, height * 0.9f),
        ],
        band => band switch { 1 or 3 or 4 or 5 => rings, > 5 => Paint.Charcoal, _ => ink },
        segments: 10);

    /// <param name="mesh">Where it rises.</param>
    /// <param name="size">How large its clouds get.</param>
    public static void Smoke(this MeshBuilder mesh, float size) => mesh.Attach(() =>
    {
        var smoke = Clouds.Smoke(size);
        return new SceneObject("Smoke") { smoke, new Smoking(smoke) };
    });

    /// <summary>A small house with a dark way in. Things that ride into it are gone; others ride out of it.</summary>
    public static void RockPortal(this MeshBuilder mesh, Palette palette, float height)
    {
        const float width = 2.9f;
        mesh.Box(width, height, 1.2f, palette.Wall, 0.14f);
        mesh.Box(width + 0.12f, 0.5f, 1.32f, Paint.DarkSteel, 0.08f);
        mesh.At(0, height - 0.1f, 0).Box(width + 0.45f, 0.4f, 1.7f, palette.Cool, 0.1f);
        mesh.At(0, height + 0.25f, 0).Box(width * 0.7f, 0.22f, 1.1f, palette.Cool.Shade(1.12f), 0.08f);
    }

    /// <summary>A tower that lifts something into sight.</summary>
    /// <returns>Its roof.</returns>
    public static MeshBuilder Floors(this MeshBuilder mesh, int count, float width, Ink wall)
    {
        if (count == 0)
        {
            return mesh;
        }

        for (var i = 0; i < count; i++)
        {
            var floor = mesh.At(0, i * FloorHeight, 0);
            floor.Box(width, FloorHeight, width, wall, 0.14f);
            floor.At(0, FloorHeight / 4, width / 2).Window(width * 0.5f, FloorHeight / 2);
        }

        var roof = mesh.At(0, count * FloorHeight, 0);
        roof.Box(width + 0.5f, 0.4f, width + 0.5f, Paint.White, 0.1f);
        return roof.At(0, 0.4f, 0);
    }

    public static void Ladder(this MeshBuilder mesh, float height, Ink? ink = null)
    {
        const float step = 0.62f;
        var paint = ink ?? Paint.Charcoal;

        foreach (var rail in mesh.Row(2, 0.64f))
        {
            rail.Box(0.09f, height, 0.1f, paint, 0);
        }

        for (var y = step; y < height; y += step)
        {
            mesh.At(0, y, 0).Box(0.6f, 0.09f, 0.1f, paint, 0);
        }
    }
}
