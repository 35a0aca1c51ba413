using Engine.Contacts;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A road with the places where its vehicles are loaded and unloaded. Stands at the middle of the world.</summary>
public abstract class SupplyRoad(HaulRoad road) : SceneObject(road.Name)
{
    /// <summary>Shorter than the distance between queueing vehicles, so that none enters too soon.</summary>
    private static readonly Vector3 TriggerVolume = new(1.5f, 4, 0.5f);

    protected HaulRoad Road => road;

    /// <param name="point">What happens there.</param>
    /// <param name="building">Gives or takes the goods.</param>
    /// <param name="barHeight">How high over the way a bar shows it.</param>
    protected SupplyTriggerBase AddSupply(TruckPoint point, SaveableStats building, float barHeight)
    {
        var distance = point.Action == SupplyAction.Load ? road.Load : road.Unload;
        var bar = new SceneObject("Bar");
        var supply = new SupplyTriggerBase
        {
            SupplyAction = point.Action,
            SaveableStats = building,
            ResourceType = point.Goods,
            DurationType = point.DurationBalance,
            LoaderUiLocation = bar,
        };

        bar.Add(new TransferBar(supply));
        AddStop(point.Action.ToString(), distance, supply);
        Add(PutOnRoad(bar, distance, barHeight));
        return supply;
    }

    /// <summary>Adds a trigger that the front of a vehicle touches when its middle has reached the distance.</summary>
    protected void AddStop(string name, float distance, Component component) =>
        AddTrigger(name, distance + (TruckBase.VehicleLength + TriggerVolume.Z) / 2, component);

    protected void AddTrigger(string name, float distance, Component component)
    {
        var trigger = new SceneObject(name) { new BoxCollider { Size = TriggerVolume, IsTrigger = true }, component };
        Add(PutOnRoad(trigger, distance));
    }

    private SceneObject PutOnRoad(SceneObject thing, float distance, float height = 0)
    {
        thing.Rotation = Looking.Along(road.WorldTrack.DirectionAt(distance));
        return thing.At(road.WorldTrack.PositionAt(distance) + new Vector3(0, height, 0));
    }
}
