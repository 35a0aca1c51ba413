/*
 * Draws the part of the mine trolley's loop that lies outside the hill. VisibleTrack turns the
 * road's points into one unbroken line at the road's height; bed and rails are swept along it, and
 * sleepers and trestles are then set point by point. All of them measure from that line, where y =
 * 0 is the top of the bed.
 */
using System.Numerics;
using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>The mine railway: out of the hill by one portal, over a road on trestles, and back by the other.</summary>
internal static class Railway
{
    /// <summary>The hill's shelf carries the rails where no trestle does.</summary>
    private const float ShelfEdge = -54.6f;

    public static void DrawRailway(this MeshBuilder mesh)
    {
        var road = HaulRoads.MineTrolley;
        var track = VisibleTrack(road);
        // The last point repeats the first to close the outline; band 2 is the top.
        mesh.Sweep(
            track,
            [
                (-1.25f, -0.45f),
                (-1.25f, -0.04f),
                (-1.15f, 0),
                (1.15f, 0),
                (1.25f, -0.04f),
                (1.25f, -0.45f),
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

        // A sleeper takes its direction from the next point, so the last point gets none.
        for (var i = 0; i < track.Count - 1; i++)
        {
            var sleeper = mesh.At(track[i], (track[i + 1] - track[i]).Yaw());
            sleeper.At(0, -0.02f, 0).Box(2.5f, 0.1f, 0.36f, Paint.Wood.Shade(1.18f), 0);

            if (i % 4 == 2 && HasRoomBelow(track[i]))
            {
                // The frame goes down from the track to y = 0. The trestle stops 0.4 below the
                // track, just inside the bed, which is 0.45 deep.
                sleeper.At(0, -road.Height, 0).Trestle(road.Height - 0.4f);
            }
        }
    }

    private static void Trestle(this MeshBuilder mesh, float height)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.At(side * 1.15f, 0, 0, roll: side * 5).Box(0.32f, height, 0.32f, Paint.Wood, 0);
        }

        mesh.At(0, 1.2f, 0).Box(2.7f, 0.24f, 0.24f, Paint.DarkWood, 0);
        mesh.At(0, 0.6f, 0.1f, roll: 42).Box(0.2f, 3, 0.2f, Paint.DarkWood, 0);
    }

    /// <summary>What lies outside the hill, from portal to portal.</summary>
    private static List<Vector3> VisibleTrack(HaulRoad road)
    {
        var points = road.Points;
        // The points form a ring, and the list may begin in the open. Counting from a point inside
        // the hill keeps the visible stretch whole: with 2 and 3 of six points inside, the result
        // is 4, 5, 0, 1, not 0, 1, 4, 5 with a jump through the hill. First throws if no point
        // lies inside.
        var inside = Enumerable.Range(0, points.Count).First(i => !IsOutside(points[i]));

        return
        [
            .. Enumerable.Range(inside, points.Count)
                .Select(i => points[i % points.Count])
                .Where(IsOutside)
                .Select(point => new Vector3(point.X, road.Height, point.Y)),
        ];

        static bool IsOutside(Vector2 point) => point.Y > HaulRoads.TrolleyPortal;
    }

    /// <summary>
    /// No trestle may stand on the shelf or in the way of a road below.
    /// </summary>
    private static bool HasRoomBelow(Vector3 point) =>
        point.Z > ShelfEdge && !HaulRoads.PassNear(new Vector2(point.X, point.Z), 3.9f);
}
