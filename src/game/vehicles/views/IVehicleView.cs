using Wicker.Views;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle of the site, for whoever only watches it or lets it hurry.</summary>
public interface IVehicleView : IComponentView
{
    /// <summary>Its place among all that its spawner has made, from 0.</summary>
    int VehicleIndex { get; }

    bool IsAccelerated { get; }

    void SpeedUp();
}
