namespace Shaftwell.Scene;

/// <summary>
/// The island's coordinates: x to the right and z towards the player, as <see cref="HaulRoads"/>, <see cref="Places"/>
/// and <see cref="Coast"/> give them. They are those of the world, seen from above.
/// </summary>
public static class SiteMap
{
    /// <summary>Where a place of the map lies in the world.</summary>
    public static Vector3 Ground(Vector2 place, float height = 0) => new(place.X, height, place.Y);

    /// <summary>How a place or a way looks from above: the other way round than <see cref="Ground"/>.</summary>
    public static Vector2 FromAbove(Vector3 place) => new(place.X, place.Z);
}
