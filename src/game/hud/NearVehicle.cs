using Engine.Picture;
using Shaftwell.Cameras;
using Shaftwell.Vehicles;

namespace Shaftwell.Hud;

/// <summary>
/// Vehicles are small, and drive on while the player aims: a tap that nothing else answers hurries the nearest one.
/// </summary>
internal static class NearVehicle
{
    /// <summary>How far off he may tap, as a part of the screen's shorter side.</summary>
    private const float Reach = 0.11f;

    public static TruckBase? Find()
    {
        if (UiDetector.IsPointerOverUiObject || TappingHand.AnswersTap(Host.Current.Pointers.Pointed))
        {
            return null;
        }

        var screen = Host.Current.Screen.Size;
        var nearest = Host.Current.Scene.All<TruckBase>().Where(static vehicle => vehicle.CanHurry).MinBy(Distance);
        return nearest != null && Distance(nearest) <= Reach * MathF.Min(screen.X, screen.Y) ? nearest : null;
    }

    private static float Distance(TruckBase vehicle) =>
        Vector2.Distance(Camera.Main!.ToScreen(vehicle.Position), Host.Current.Input.MousePosition);
}
