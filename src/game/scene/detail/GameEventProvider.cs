using Shaftwell.Cameras;

namespace Shaftwell.Scene;

/// <summary>Lets the models of the scene follow the camera's zoom.</summary>
public sealed class GameEventProvider : Component
{
    protected override void Wake() => CameraMobilePinchZoom.UpdateZoom.Add(PassOn);

    protected override void Destroyed() => CameraMobilePinchZoom.UpdateZoom.Remove(PassOn);

    private static void PassOn() => ManualLOD.ManualUpdate.Raise();
}
