using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A way that vehicles drive round and round. Its object stands where they begin.</summary>
public sealed class VehiclePath : SceneObject
{
    /// <summary>From a new vehicle to any other: it is larger while it hangs there, and nobody is to touch it.</summary>
    private const float Room = 8;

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

    /// <summary>Where a new vehicle has room: at the beginning, or else behind whoever is there.</summary>
    /// <param name="others">All that are on the way, or are about to be.</param>
    public float FindRoom(IEnumerable<VehicleView> others) => Enumerable.Range(0, (int)Track.Length)
        .Select(behind => (Begin - behind + Track.Length) % Track.Length)
        .FirstOrDefault(place => others.All(other => Vector3.Distance(other.Position, Track.PositionAt(place)) > Room), Begin);
}
