using System.Numerics;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Vehicles;

/// <summary>Lets a vehicle, on the same object, answer what the player buys for it or for its whole fleet.</summary>
internal sealed class VehiclesJoy(TruckBase truck) : Component, IImproved
{
    private static readonly Vector3 OverRoof = new(0, 5, 0);

    public Vector3 Top => SceneObject.WorldPosition + OverRoof;

    public bool IsImprovedBy(UnitModel unit) =>
        SceneObject.Get<TruckCapacity>()?.Uses(unit.Type) == true
        || SceneObject.Get<RouteFollowerValuesBalancer>()?.Uses(unit.Type) == true;

    public void Rejoice(Feast feast)
    {
        truck.Rejoice(feast.Force());
        truck.FlashLights();
        truck.Pace.ShowZeal();
    }
}
