namespace Shaftwell.Scene;

/// <summary>The mine railway: out of the hill by one portal, over a road on trestles, and back by the other.</summary>
internal sealed class Railway : SceneObject
{
    /// <summary>The hill's shelf carries the rails where no trestle does.</summary>
    private const float ShelfEdge = -54.6f;

    /// <summary>From one point of the track to the next; a multiple of the distance between trestles.</summary>
    private const int StepsInPiece = 2 * StepsBetweenTrestles;

    private const int StepsBetweenTrestles = 4;

    /// <summary>From the ground down to where nobody sees it.</summary>
    private const float Depth = 6;

    private const double SecondsToLay = 1.2;
    private const double SecondsToRise = 0.35;

    private static readonly List<Vector3> Track = FindTrack(HaulRoads.MineTrolley);

    public Railway()
        : base("Railway")
    {
        for (var first = 0; first < Track.Count - 1; first += StepsInPiece)
        {
            Add(new Part("Piece", SharedMesh.Of(Draw, first), isStanding: true));
        }
    }

    /// <summary>It is laid before the player's eyes, from where it leaves the hill.</summary>
    public void Lay()
    {
        foreach (var (i, piece) in Children.Index())
        {
            piece.Position = new Vector3(0, -Depth, 0);
            piece.AnimatePosition(default).After(SecondsToLay * i / Children.Count).Over(SecondsToRise).With(Ease.OutBack);
        }
    }

    /// <summary>Draws the piece that begins with a point of the track.</summary>
    private static void Draw(MeshBuilder mesh, int first)
    {
        var track = Track.Skip(first).Take(StepsInPiece + 1).ToList();
        mesh.Sweep(
            track,
            [
                (-1.25f, -0.45f), (-1.25f, -0.04f), (-1.15f, 0), (1.15f, 0), (1.25f, -0.04f), (1.25f, -0.45f),
                (-1.25f, -0.45f),
            ],
            band => band == 2 ? Paint.Wood.Shade(0.95f) : Paint.DarkWood);

        foreach (var rail in (ReadOnlySpan<float>)[-0.62f, 0.62f])
        {
            mesh.Sweep(
                track,
                [(rail - 0.1f, 0), (rail - 0.08f, HaulRoad.Thickness), (rail + 0.08f, HaulRoad.Thickness), (rail + 0.1f, 0)],
                _ => Paint.Steel);
        }

        for (var i = 0; i < track.Count - 1; i++)
        {
            var sleeper = mesh.At(track[i], (track[i + 1] - track[i]).Yaw());
            sleeper.At(0, -0.02f, 0).Box(2.5f, 0.1f, 0.36f, Paint.Wood.Shade(1.18f), 0);

            if (i % StepsBetweenTrestles == 2 && HasRoomBelow(track[i]))
            {
                DrawTrestle(sleeper.At(0, -track[i].Y, 0), track[i].Y - 0.4f);
            }
        }
    }

    private static void DrawTrestle(MeshBuilder mesh, float height)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.At(side * 1.15f, 0, 0, roll: side * 5).Box(0.32f, height, 0.32f, Paint.Wood, 0);
        }

        mesh.At(0, 1.2f, 0).Box(2.7f, 0.24f, 0.24f, Paint.DarkWood, 0);
        mesh.At(0, 0.6f, 0.1f, roll: 42).Box(0.2f, 3, 0.2f, Paint.DarkWood, 0);
    }

    /// <summary>What lies outside the hill, from portal to portal.</summary>
    private static List<Vector3> FindTrack(HaulRoad road)
    {
        var points = road.Points;
        var inside = Enumerable.Range(0, points.Count).First(i => !IsOutside(points[i]));

        return
        [
            .. Enumerable.Range(inside, points.Count)
                .Select(i => points[i % points.Count])
                .Where(IsOutside)
                .Select(point => SiteMap.Ground(point, road.Height)),
        ];

        static bool IsOutside(Vector2 point) => point.Y > HaulRoads.TrolleyPortal;
    }

    private static bool HasRoomBelow(Vector3 point) =>
        point.Z > ShelfEdge && !HaulRoads.PassNear(SiteMap.FromAbove(point), 3.9f);
}
