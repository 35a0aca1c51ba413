namespace Shaftwell.Scene;

/// <summary>
/// The island's coordinates: x to the right and z towards the player, as <see cref="HaulRoads"/>, <see cref="Places"/>
/// and <see cref="Coast"/> give them. The object that holds the land stands at <see cref="Origin"/>.
/// </summary>
public static class SiteMap
{
    /// <summary>Where the island's zero point lies in the world.</summary>
    public static readonly Vector3 Origin = new(-23.5f, 0, 28.5f);

    /// <summary>A place on the map as objects of the land use it.</summary>
    public static Vector3 Ground(Vector2 place, float height = 0) => new(place.X, height, place.Y);

    public static Vector3 ToWorld(Vector2 place, float height = 0) => Origin + Ground(place, height);

    /// <summary>How a place or a way looks from above: the other way round than <see cref="Ground"/>.</summary>
    public static Vector2 FromAbove(Vector3 place) => new(place.X, place.Z);

    /// <summary>Where something of the world stands on the map, or hovers over it.</summary>
    public static Vector2 FromWorld(Vector3 place) => FromAbove(place - Origin);
}
