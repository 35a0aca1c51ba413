namespace Shaftwell.Scene;

/// <summary>A plot on the island's map, and how the thing on it stands there.</summary>
/// <param name="X">To the right.</param>
/// <param name="Z">Towards the player.</param>
/// <param name="Yaw">Degrees. Most buildings turn a little, so that two of their sides are seen.</param>
/// <param name="Scale">The size of the thing.</param>
public sealed record Place(float X, float Z, float Yaw = 0, float Scale = 1)
{
    /// <summary>Above the ground, for what stands on a hill.</summary>
    public float Height { get; init; }

    /// <summary>Width and depth of the ground that the thing covers.</summary>
    public Vector2 Plot { get; init; }

    /// <summary>How far around the plot the ground stays bare.</summary>
    public float Yard { get; init; }

    public Vector2 Spot => new(X, Z);

    /// <summary>How far a point lies outside plot and yard; negative within.</summary>
    public float DistanceTo(Vector2 point)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Yaw));
        var way = point - Spot;
        var across = MathF.Abs((way.X * cos) - (way.Y * sin)) - (Plot.X / 2);
        var along = MathF.Abs((way.X * sin) + (way.Y * cos)) - (Plot.Y / 2);
        var outside = new Vector2(MathF.Max(across, 0), MathF.Max(along, 0)).Length();
        return outside + MathF.Min(MathF.Max(across, along), 0) - Yard;
    }

    /// <summary>Where a point of the thing that stands here lies on the map.</summary>
    public Vector3 PointOf(Vector3 ownPoint) =>
        new Vector3(X, Height, Z)
        + Vector3.Transform(ownPoint * Scale, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Yaw)));

    /// <summary>Sets a thing down here; its parent has to use the coordinates of the map.</summary>
    public T Put<T>(T thing)
        where T : SceneObject
    {
        thing.Position = new Vector3(X, Height, Z);
        thing.Yaw = Yaw;
        thing.Scale = new Vector3(Scale);
        return thing;
    }
}
