namespace Shaftwell.Scene;

/// <summary>Something that a building has gathered around itself.</summary>
public sealed class Belonging : Extra
{
    /// <param name="order">When it comes, from 1.</param>
    /// <param name="draw">One of the pieces of its kind.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="place">Seen from the building.</param>
    public Belonging(int order, Action<MeshBuilder, Palette> draw, Palette palette, Vector3 place = default)
        : base(order, SharedMesh.Of(static (mesh, look) => look.draw(mesh, look.palette), (draw, palette)), place, isStanding: true) =>
        Room = new Vector3(0.4f, 0.8f, 0.4f);
}
