namespace Shaftwell.Scene;

/// <summary>Windows, doors and gates. They look along +z; their place is the middle of their foot.</summary>
internal static class Openings
{
    public static void Window(this MeshBuilder mesh, float width = 1, float height = 1.1f, Ink? frame = null)
    {
        var ink = frame ?? Paint.White;
        mesh.At(0, -0.15f, 0).Box(width + 0.3f, height + 0.3f, 0.24f, ink, 0);
        mesh.At(0, 0, 0.03f).Box(width, height, 0.3f, Paint.Glass, 0);
        mesh.At(0, -0.26f, 0.06f).Box(width + 0.5f, 0.16f, 0.42f, ink, 0);
    }

    /// <summary>A door of boards or slats in a white frame.</summary>
    public static void Door(this MeshBuilder mesh, Ink ink, float width = 1.7f, float height = 2.3f)
    {
        mesh.Box(width + 0.4f, height + 0.25f, 0.3f, Paint.White, 0.08f);
        mesh.At(0, 0, 0.03f).Box(width, height, 0.4f, ink, 0);
        mesh.At(0, height * 0.66f, 0.34f, scale: Math.Min(width / 1.7f, 1.25f)).Mark(Hooks.Front);

        for (var i = 1; i < 4; i++)
        {
            mesh.At(0, height * i / 4, 0.03f).Box(width * 0.92f, 0.08f, 0.46f, ink.Shade(0.8f), 0);
        }
    }

    /// <summary>The outline of a gateway with a round top.</summary>
    /// <param name="radius">Half its width.</param>
    /// <param name="height">Up to where the curve begins.</param>
    /// <param name="flatness">How low the curve is pressed: 1 is half a circle.</param>
    /// <param name="steps">How many edges the curve has.</param>
    public static Vector2[] Arch(float radius, float height, float flatness = 1, int steps = 8)
    {
        var outline = new Vector2[steps + 3];
        (outline[0], outline[1]) = (new Vector2(-radius, 0), new Vector2(radius, 0));

        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / steps);
            outline[i + 2] = new Vector2(cos * radius, height + (sin * radius * flatness));
        }

        return outline;
    }
}
