using System.Collections.Concurrent;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Makes copies of meshes in another colour. They keep what is dark, or else one would no longer see their shape.</summary>
internal static class Repainting
{
    public const int MostGoldLayers = 2;

    /// <summary>How light colours are at least, and white.</summary>
    private const float Colours = 0.36f;

    private const float White = 0.86f;

    private static readonly ConcurrentDictionary<(Mesh Mesh, Ink Ink, float From, float To), Mesh> Copies = [];

    /// <summary>Lets gold take the place of what is white, and then of all colours.</summary>
    /// <param name="mesh">As it is painted.</param>
    /// <param name="layers">0 for none, and up to <see cref="MostGoldLayers"/>.</param>
    public static Mesh Gild(this Mesh mesh, int layers) =>
        layers == 0 ? mesh : mesh.Repaint(Paint.Gold, layers == 1 ? White : Colours, float.PositiveInfinity);

    /// <summary>What is white stays so, unless all of it is.</summary>
    public static Mesh Repaint(this Mesh mesh, Ink ink) => mesh.Repaint(
        ink, Colours, mesh.Vertices.Any(static corner => IsPainted(corner, Colours, White)) ? White : float.PositiveInfinity);

    private static Mesh Repaint(this Mesh mesh, Ink ink, float from, float to) => Copies.GetOrAdd((mesh, ink, from, to), static key =>
        new Mesh(Array.ConvertAll(key.Mesh.Vertices, corner => Repaint(corner, key.Ink, key.From, key.To)), key.Mesh.Indices)
        {
            Attachments = key.Mesh.Attachments,
        });

    private static Vertex Repaint(Vertex corner, Ink ink, float from, float to) => IsPainted(corner, from, to)
        ? corner with { Colour = ink.Colour.WithAlpha(corner.Colour.Alpha), Surface = ink.Surface }
        : corner;

    private static bool IsPainted(Vertex corner, float from, float to)
    {
        var light = (corner.Colour.Red + corner.Colour.Green + corner.Colour.Blue) / 3;
        return corner.Surface is Surface.Plain or Surface.Livery && light >= from && light < to;
    }
}
