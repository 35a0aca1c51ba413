using Wicker.Views;

namespace Shaftwell.Vehicles;

/// <summary>A truck that drives a path, as its spawner and the tutorial know it.</summary>
public interface IVehicleView : IComponentView
{
    SceneObject SceneObject { get; }

    /// <summary>Where signs stand over it.</summary>
    Vector3 Top { get; }

    /// <summary>Its place in its spawner's list.</summary>
    int VehicleIndex { get; }

    Pace Pace { get; }

    bool IsAccelerated { get; }

    bool IsUploaded { get; set; }

    bool IsIgnoreTriggerTutor { get; set; }

    double LoadAmount { get; }

    double Capacity { get; }

    double FreeCapacity { get; }

    bool IsLoadedFlag { get; }

    bool IsFullyLoaded { get; }

    void SetVehicleIndex(int value);

    void Load(double amount);

    double Unload();

    void UnloadAmount(double amount);

    void SetVisualIndex(int level);

    /// <summary>Lets it hang over a free place of a path. Others stop before that as if it stood there.</summary>
    /// <param name="path">The one that it is for.</param>
    /// <param name="distance">How far along it the place is.</param>
    void HangOver(VehiclePath path, float distance);

    /// <summary>Lets it drive from the beginning of a path. If it hangs over one, it drops and drives on from there.</summary>
    void Initialize(VehiclePath path);

    /// <summary>Jumps to a second of its path, as driven at speed 1.</summary>
    void GoToTimePosition(float time);

    /// <summary>Shows it and lets it drive, or hides and holds it.</summary>
    void CheckForTutorial(bool isActive);

    void SpeedUp();

    void DisableAcceleration();

    void PopUp();

    void Rejoice(float force = 1);

    void LoadUnloadPause(bool value);

    void SelfDestroy();
}
