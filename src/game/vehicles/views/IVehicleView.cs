using Engine.Scene;
using Wicker.Views;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle, as spawners, supply points, triggers on the road and the tutorial know it.</summary>
public interface IVehicleView : IComponentView
{
    SceneObject SceneObject { get; }

    /// <summary>Its place in its spawner's list.</summary>
    int VehicleIndex { get; }

    /// <summary>Drives faster for a while.</summary>
    bool IsAccelerated { get; set; }

    /// <summary>Has been at a load point since it was last at an unload point.</summary>
    bool IsUploaded { get; set; }

    /// <summary>Supply points serve it without stopping it.</summary>
    bool IsIgnoreTriggerTutor { get; set; }

    double LoadAmount { get; }

    double Capacity { get; }

    double FreeCapacity { get; }

    bool IsLoadedFlag { get; }

    bool IsFullyLoaded { get; }

    void SetVehicleIndex(int value);

    void Load(double amount);

    /// <summary>Empties it.</summary>
    /// <returns>What it carried.</returns>
    double Unload();

    /// <summary>Shows how much a supply point has put on so far, or taken off if it is negative, before that counts.</summary>
    void ShowMoved(double amount);

    /// <summary>Takes an amount off it; it never carries less than nothing.</summary>
    void UnloadAmount(double amount);

    /// <summary>Shows the model of a level, or of the nearest one that there is.</summary>
    void SetVisualIndex(int level);

    /// <summary>Puts it on its path and lets it drive.</summary>
    void Initialize(VehiclePath path);

    /// <summary>Goes on along another path, at the same time position.</summary>
    void MoveToRoute(VehiclePath path);

    /// <summary>Jumps to a second of its path, as driven at speed 1.</summary>
    void GoToTimePosition(float time);

    /// <summary>Shows it and lets it drive, or hides and holds it.</summary>
    void CheckForTutorial(bool isActive);

    void SpeedUp();

    void DisableAcceleration();

    /// <summary>Appears before the player's eyes.</summary>
    void PopUp();

    /// <summary>A supply point holds it or lets it go.</summary>
    void LoadUnloadPause(bool value);

    void SelfDestroy();
}
