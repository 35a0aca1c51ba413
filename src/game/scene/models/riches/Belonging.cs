using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Something that a building has gathered around itself. It keeps its colours. When all its storeys stand, it gets a mast, and on that another
/// <see cref="Pinnacles"/> each time.
/// </summary>
public sealed class Belonging : Extra
{
    /// <param name="order">When it comes, from 1.</param>
    /// <param name="draw">One of the pieces of its kind, with so many storeys.</param>
    /// <param name="storeys">So high it can become.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="place">Seen from the building.</param>
    public Belonging(int order, Action<MeshBuilder, Palette, int> draw, int storeys, Palette palette, Vector3 place = default)
        : base(order, turns => Build(draw, palette.OfRank, storeys, turns), place, isStanding: true) => Room = new Vector3(0.3f);

    private static Mesh Build(Action<MeshBuilder, Palette, int> draw, Palette palette, int storeys, int turns)
    {
        var piece = SharedMesh.Of(draw, palette, Math.Min(turns, storeys));
        return turns <= storeys ? piece : SharedMesh.Of(DrawWithMast, (draw, palette, storeys), piece.High.Y, turns - storeys);
    }

    private static void DrawWithMast(
        MeshBuilder mesh, (Action<MeshBuilder, Palette, int> Draw, Palette Palette, int Storeys) piece, float height, int turn)
    {
        piece.Draw(mesh, piece.Palette, piece.Storeys);
        mesh.Cylinder(0.2f, height + 0.4f, Paint.White, segments: 6);
        mesh.At(0, height + 0.4f, 0, scale: 0.5f).Pinnacle(Pinnacles.Cup, turn);
    }
}
