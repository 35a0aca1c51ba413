using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A way that vehicles drive round and round. Its object stands where they begin.</summary>
public sealed class VehiclePath : SceneObject
{
    /// <param name="road">Where it leads.</param>
    /// <param name="startDistance">Seconds between vehicles that are on their way when the game begins.</param>
    public VehiclePath(HaulRoad road, float startDistance)
        : base("Path")
    {
        (Track, Begin) = (road.WorldTrack, road.Begin);
        RandomPositions = new(0, (road.Length / HaulRoad.UnitsPerSpeed) - startDistance, startDistance);
        Position = Track.PositionAt(Begin);
        Rotation = Looking.Along(Track.DirectionAt(Begin));
    }

    public Track Track { get; }

    /// <summary>The distance along the track at which vehicles begin.</summary>
    public float Begin { get; }

    /// <summary>Where vehicles may already drive when the game begins: anywhere on the way.</summary>
    public RandomPositions RandomPositions { get; }
}
