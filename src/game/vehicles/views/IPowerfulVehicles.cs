namespace Shaftwell.Vehicles;

/// <summary>Knows whether all vehicles are better than usual for a while.</summary>
public interface IPowerfulVehicles
{
    Event<bool> OnBoosterActivated { get; }

    bool IsBoosterActivated { get; }
}
