namespace Shaftwell.Scene;

/// <summary>The ground for a rock pile, with walls on both sides. From the others machines come.</summary>
public sealed class PileYard() : Structure("PileYard", SharedMesh.Of(Draw))
{
    private const float WallHeight = 1.1f;
    private const float PostHeight = 1.5f;
    private const int MostBoards = 4;

    /// <summary>What makes its walls higher, board by board, for a larger pile. Then they become richer.</summary>
    public static Extra Boards() =>
        new(1, turn => SharedMesh.Of(DrawBoards, Palette.Diamond.OfRank, turn), isStanding: true) { Room = Vector3.Zero };

    private static void DrawBoards(MeshBuilder mesh, Palette palette, int turn)
    {
        const float height = 0.32f;

        foreach (var side in mesh.BothSides())
        {
            var wall = side.At(2.3f, 0, 0);

            for (var board = 0; board < Math.Min(turn, MostBoards); board++)
            {
                var ink = board % 2 == 0 ? Paint.White : palette.Noble.Enriched(turn - MostBoards, board / 2);
                wall.At(0, WallHeight + (board * height), 0).Box(0.5f, height, 3.4f, ink, 0.06f);
            }

            foreach (var z in (ReadOnlySpan<float>)[-1.7f, 1.7f])
            {
                wall.At(0, 0, z).Box(0.84f, PostHeight + (Math.Min(turn, MostBoards) * height), 0.84f, Paint.DarkWood);
            }
        }
    }

    private static void Draw(MeshBuilder mesh)
    {
        mesh.Slab(Outlines.Round(5.2f, 5, 0.6f), 0, 0.1f, Palette.Diamond.Plinth, rim: 0.05f);

        foreach (var side in mesh.BothSides())
        {
            side.At(2.3f, 0, 0).Box(0.5f, WallHeight, 3.4f, Paint.Wood.Shade(1.08f), 0.14f);
            side.At(2.3f, 0, -1.7f).Box(0.8f, PostHeight, 0.8f, Paint.DarkWood);
            side.At(2.3f, 0, 1.7f).Box(0.8f, PostHeight, 0.8f, Paint.DarkWood);
        }
    }
}
