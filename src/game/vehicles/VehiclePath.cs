using Engine.Motion;
using Engine.Scene;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A way that vehicles drive round and round. Its object stands where they begin.</summary>
public sealed class VehiclePath : SceneObject
{
    public VehiclePath(string name, Route route)
        : base(name)
    {
        (Track, Begin) = (route.WorldTrack, route.Begin);
        Position = Track.PositionAt(Begin);
        Rotation = Looking.Along(Track.DirectionAt(Begin));
    }

    public Track Track { get; }

    /// <summary>The distance along the track at which vehicles begin.</summary>
    public float Begin { get; }

    /// <summary>The share of the path that vehicles look ahead, which lets them turn in good time.</summary>
    public float LookAhead { get; init; }
}
