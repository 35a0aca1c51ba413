using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Vehicles;

/// <summary>Lets a vehicle answer what the player buys for it or for its whole fleet.</summary>
internal sealed class VehiclesJoy(TruckBase truck) : Component, IImproved
{
    public Vector3 Top => truck.Top + Landing;

    /// <summary>The basket of a drone hangs below the way that it flies, and nothing of a vehicle is in the ground.</summary>
    public float Ground => float.NegativeInfinity;

    /// <summary>One that stands can't show how fast it is.</summary>
    public bool IsDriving => truck.IsDriving;

    public Closeness Closeness => SceneObject.Get<TrainOnRails>() is { IsInSight: false } ? Closeness.Hidden : Closeness.Itself;

    /// <summary>The middle of what one sees of it. A new one still hangs over its place.</summary>
    private Vector3 Middle => Vector3.Lerp(truck.Position, truck.Top, 0.4f) + truck.Carriage.Parent!.WorldPosition - truck.Position + Landing;

    /// <summary>How far a drone has come down from its way.</summary>
    private Vector3 Landing => new(0, -truck.Carriage.Depth * TruckBase.VehicleScale, 0);

    public Vector3 PlaceIn(double seconds) => truck.IsDriving
        ? Middle + truck.WayAhead(truck.Pace.Speed * HaulRoad.UnitsPerSpeed * (float)seconds)
        : Middle;

    public bool IsImprovedBy(UnitModel unit) => truck.Carriage.Upgrades.Contains(unit.Type);

    public void Rejoice(Feast feast)
    {
        truck.Rejoice(feast.Force());
        truck.Carriage.FlashLights();
        truck.Pace.ShowZeal();
    }
}
