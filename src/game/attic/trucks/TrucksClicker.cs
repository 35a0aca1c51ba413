using Engine.Input;
using Engine.Picture;
using Shaftwell.Cameras;
using Shaftwell.Vehicles;

namespace Shaftwell.Attic;

/// <summary>Hurries the truck that the player presses, before he lets go. One of them is enough for all trucks.</summary>
public sealed class TrucksClicker : Component, IUpdate
{
    internal const string ClickLayer = "VehicleClickArea";

    public void Update()
    {
        var input = Host.Current.Input;

        if (input.WasPressed(Key.MouseLeft)
            && !UiDetector.IsPointerOverUiObject
            && CameraState.I is not { WasMovingOrZoomingRecently: true }
            && Camera.Main?.RayThrough(input.MousePosition) is { } ray
            && Host.Current.Contacts.Cast(ray, ClickLayer) is { } hit)
        {
            hit.Collider.SceneObject.GetAbove<TruckBase>()?.OnTap();
        }
    }
}
