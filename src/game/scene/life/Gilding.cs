using System.Collections.Concurrent;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Makes copies of meshes with gold on them. They keep what is dark, or else one would no longer see their shape.</summary>
internal static class Gilding
{
    public const int MostLayers = 2;

    /// <summary>How light paint is before gold takes the place of it: first on white, and then on all colours.</summary>
    private static readonly float[] LightEnough = [0.86f, 0.36f];

    private static readonly ConcurrentDictionary<(Mesh Mesh, int Layers), Mesh> Copies = [];

    /// <param name="mesh">As it is painted.</param>
    /// <param name="layers">0 for none, and up to <see cref="MostLayers"/>.</param>
    public static Mesh Gild(this Mesh mesh, int layers) => layers == 0 ? mesh : Copies.GetOrAdd((mesh, layers), static key =>
        new Mesh(Array.ConvertAll(key.Mesh.Vertices, corner => Gild(corner, LightEnough[key.Layers - 1])), key.Mesh.Indices)
        {
            Attachments = key.Mesh.Attachments,
        });

    private static Vertex Gild(Vertex corner, float lightEnough)
    {
        var paint = corner.Colour;
        var isPainted = corner.Surface is Surface.Plain or Surface.Livery;
        return isPainted && (paint.Red + paint.Green + paint.Blue) / 3 >= lightEnough
            ? corner with { Colour = Paint.Gold.Colour.WithAlpha(paint.Alpha), Surface = Surface.Gold }
            : corner;
    }
}
