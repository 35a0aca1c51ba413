using System.Numerics;

namespace Engine.Meshes;

/// <summary>Strews points over the ground that keep a distance from each other.</summary>
public static class Scatter
{
    /// <param name="random">Decides where they fall.</param>
    /// <param name="low">The corner of the area with the smallest coordinates.</param>
    /// <param name="high">The corner of the area with the largest coordinates.</param>
    /// <param name="tries">How many points are thrown; those that fall badly are left out.</param>
    /// <param name="spacing">The least distance between two of them.</param>
    /// <param name="isFree">Whether a point may lie there, seen from roads, buildings and the like.</param>
    public static List<Vector2> Points(
        Random random, Vector2 low, Vector2 high, int tries, float spacing, Func<Vector2, bool> isFree)
    {
        var points = new List<Vector2>();

        for (var i = 0; i < tries; i++)
        {
            var point = low + ((high - low) * new Vector2(random.NextSingle(), random.NextSingle()));

            if (points.TrueForAll(other => Vector2.DistanceSquared(point, other) >= spacing * spacing) && isFree(point))
            {
                points.Add(point);
            }
        }

        return points;
    }
}
