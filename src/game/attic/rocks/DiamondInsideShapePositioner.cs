using Engine.Contacts;

namespace Shaftwell.Attic;

/// <summary>Finds places all over a surface, in rows, for things of one size.</summary>
public static class DiamondInsideShapePositioner
{
    /// <param name="surface">What they shall lie on. Where it has a hole, there is no place.</param>
    /// <param name="objectSize">How much room each of them needs.</param>
    public static IEnumerable<Vector3> PointsInside(Collider surface, float objectSize)
    {
        var halfObjectSize = objectSize / 2;
        var (low, high) = (surface.Low, surface.High);

        for (var z = low.Z + halfObjectSize; z <= high.Z; z += objectSize)
        {
            for (var x = low.X + halfObjectSize; x <= high.X; x += objectSize)
            {
                var fall = new Ray(new Vector3(x, high.Y + 1, z), -Vector3.UnitY);

                if (surface.Cast(fall) is { } distance)
                {
                    yield return fall.At(distance);
                }
            }
        }
    }
}
