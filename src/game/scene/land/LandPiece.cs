using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A part of the land, cut into squares so that the camera draws only those it sees.</summary>
internal sealed class LandPiece : SceneObject
{
    private const float SquareSize = 45;

    public LandPiece(string name, IEnumerable<Mesh> squares)
        : base(name)
    {
        foreach (var square in squares)
        {
            Add(new Part("Square", square, isStanding: true));
        }
    }

    public static IReadOnlyList<Mesh> Draw(Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder();
        draw(mesh);
        return mesh.BuildSquares(SquareSize);
    }
}
