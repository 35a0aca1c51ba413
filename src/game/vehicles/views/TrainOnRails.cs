using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Lets the engine run before its tub, round every bend, and hides each of them while it is inside the hill.</summary>
internal sealed class TrainOnRails(VehicleView tub, SceneObject engine, HaulRoad road) : Component, IUpdate
{
    /// <summary>From the middle of the tub to that of the engine.</summary>
    private const float Coupling = 3.2f;

    /// <summary>How far it drives, in its zeal, while the player looks at what he has bought for it.</summary>
    private const float WayInSight = 24;

    /// <summary>Whether it is outside, and not about to disappear in the hill.</summary>
    public bool IsInSight => tub.Carriage.Active && road.WorldTrack.PositionAt(tub.Distance + WayInSight).Z > HaulRoads.TrolleyPortal;

    public void Update()
    {
        var distance = tub.Distance + (Coupling * SceneObject.Scale.X);
        var place = road.WorldTrack.PositionAt(distance) + tub.Carriage.WorldPosition - SceneObject.WorldPosition;
        engine.PutAt(place, Looking.Along(road.WorldTrack.DirectionAt(distance)));
        engine.Active = engine.WorldPosition.Z > HaulRoads.TrolleyPortal;
        tub.Carriage.Active = SceneObject.WorldPosition.Z > HaulRoads.TrolleyPortal;
    }
}
