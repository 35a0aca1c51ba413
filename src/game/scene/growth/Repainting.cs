using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Makes golden copies of meshes. They keep what is dark, or else one would no longer see their shape.</summary>
internal static class Repainting
{
    /// <summary>With so many all that is light is of gold.</summary>
    public const int MostGoldLayers = 2;

    /// <summary>How light white is at least.</summary>
    private const float White = 0.86f;

    /// <summary>
    /// How light a colour is that turns golden. Purple and teal are darker: beside them one sees that the rest is of gold. No paint comes
    /// nearer to it than the shapes of a mesh differ in brightness, or a roof would be golden on one side only.
    /// </summary>
    private const float Warm = 0.512f;

    /// <summary>Lets gold take the place of what is white, and then of whatever is light.</summary>
    /// <param name="mesh">As it is painted.</param>
    /// <param name="layers">0 for none.</param>
    public static Mesh Gild(this Mesh mesh, int layers) =>
        layers == 0 ? mesh : SharedMesh.Of(Draw, mesh, layers == 1 ? White : Warm);

    private static void Draw(MeshBuilder copy, Mesh mesh, float from)
    {
        copy.Stamp(new Mesh(Array.ConvertAll(mesh.Vertices, corner => Gild(corner, from)), mesh.Indices));

        foreach (var (place, create) in mesh.Attachments)
        {
            copy.Under(place).Attach(create);
        }
    }

    private static Vertex Gild(Vertex corner, float from)
    {
        var light = (corner.Colour.Red + corner.Colour.Green + corner.Colour.Blue) / 3;
        return corner.Surface is Surface.Plain or Surface.Livery && light >= from
            ? corner with { Colour = Paint.Gold.Colour.WithAlpha(corner.Colour.Alpha), Surface = Paint.Gold.Surface }
            : corner;
    }
}
