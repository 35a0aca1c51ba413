using System.Numerics;

namespace Shaftwell.Scene;

/// <summary>A way that vehicles drive round and round. Distances are units along it from its first corner.</summary>
/// <param name="name">What game code asks for.</param>
/// <param name="line">Whose vehicles drive here.</param>
/// <param name="roadway">What it runs on.</param>
/// <param name="corners">On the island's map.</param>
public sealed class Route(string name, SiteLine line, Roadway roadway, IReadOnlyList<Vector2> corners)
{
    /// <summary>Units a second that a vehicle drives for each point of its speed value.</summary>
    private const float UnitsPerSpeed = 3;

    public string Name { get; } = name;

    public SiteLine Line { get; } = line;

    public Roadway Roadway { get; } = roadway;

    public IReadOnlyList<Vector2> Corners { get; } = corners;

    public ClosedPath Path { get; } = new(corners);

    /// <summary>Above the ground.</summary>
    public float Height { get; init; }

    /// <summary>The speed value that its vehicles start with.</summary>
    public float Speed { get; init; }

    /// <summary>Where vehicles are loaded.</summary>
    public float Load { get; init; }

    /// <summary>Where they are unloaded.</summary>
    public float Unload { get; init; }

    public bool IsRoad => Roadway is Roadway.Dirt or Roadway.Asphalt;

    public Vector3 LoadPoint => WorldPoint(Load);

    public Vector3 UnloadPoint => WorldPoint(Unload);

    /// <summary>The corners in the world, for whatever drives a smooth closed path through them.</summary>
    public IReadOnlyList<Vector3> WorldCorners => [.. Corners.Select(corner => SiteMap.ToWorld(corner, Height))];

    public Vector3 WorldPoint(float distance) => SiteMap.ToWorld(Path.At(distance), Height);

    /// <summary>How long a vehicle takes from one distance to another, without any stop.</summary>
    public float Seconds(float from, float to) =>
        ((to - from + Path.Length) % Path.Length) / (Speed * UnitsPerSpeed);
}
