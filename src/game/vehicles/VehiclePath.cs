using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A way that vehicles drive round and round. Its object stands where they begin.</summary>
public sealed class VehiclePath : SceneObject
{
    public VehiclePath(string name, Track track)
        : base(name)
    {
        Track = track;
        Position = track.PositionAt(0);
        Rotation = Looking.Along(track.DirectionAt(0));
    }

    public Track Track { get; }

    /// <summary>The share of the path that vehicles look ahead, which lets them turn in good time.</summary>
    public float LookAhead { get; init; }
}
