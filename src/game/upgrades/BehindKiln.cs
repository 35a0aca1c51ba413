using Engine.Picture;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>Only the kiln is so tall, and so near to a road, that the player loses sight of a vehicle there.</summary>
internal static class BehindKiln
{
    /// <param name="thing">What he looks at.</param>
    /// <param name="seconds">When it would be there.</param>
    public static bool Hides(IImproved thing, double seconds = 0) => thing is VehiclesJoy && Camera.Main is { } camera
        && Host.Current.Contacts.Cast(camera.RayThrough(camera.ToScreen(thing.PlaceIn(seconds))))?.Collider.SceneObject is Smelter;
}
