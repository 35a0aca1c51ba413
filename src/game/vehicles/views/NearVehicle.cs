using Engine.Input;
using Engine.Picture;
using Shaftwell.Cameras;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// Vehicles are small, and drive on while the player aims: a tap that nothing else answers hurries the nearest one. While he is asked
/// to tap vehicles, one close to his finger gets the tap before the building there; what stands on a canvas lies in front of both.
/// </summary>
internal sealed class NearVehicle : IPointerSurface
{
    /// <summary>How far off he may tap, as a part of the screen's shorter side.</summary>
    private const float Reach = 0.11f;

    /// <summary>How far off a building is not meant while he is asked to tap vehicles, measured likewise.</summary>
    private const float Finger = 0.08f;

    /// <summary>The same for whoever has just tapped one, and so goes after the next.</summary>
    private const float Chase = 0.2f;

    private const double SecondsOfChase = 5;

    /// <summary>Who aims at something that drives on taps where he has just seen it.</summary>
    private static readonly double[] Moments = [0, -0.4, -0.8];

    /// <summary>Whether he is asked to tap vehicles.</summary>
    public required Func<bool> IsWanted { private get; init; }

    public int Order => -1;

    public bool MovesWithDrags => true;

    /// <summary>Whether the player has just tapped a vehicle, and may be after the next.</summary>
    public static bool IsChasing =>
        Host.Current.Scene.AllRunning<TruckBase>().Any(static vehicle => Host.Current.Clock.Time < vehicle.LastTap + SecondsOfChase);

    public SceneObject? Find(Vector2 screenPoint) =>
        IsWanted() ? FindWithin(IsChasing ? Chase : Finger, screenPoint)?.SceneObject : null;

    /// <summary>The one that a press is meant for.</summary>
    public TruckBase? FindPressed()
    {
        var pointed = Host.Current.Pointers.Pointed;
        return UiDetector.IsPointerOverUiObject ? null
            : pointed?.Get<TruckBase>() is { } touched ? touched
            : TappingHand.AnswersTap(pointed) ? null
            : FindWithin(Reach, Host.Current.Input.MousePosition);
    }

    /// <summary>The nearest that a tap makes faster, or else the nearest: who taps twice does not mean the building either.</summary>
    private static TruckBase? FindWithin(float reach, Vector2 place)
    {
        if (Camera.Main is not { } camera)
        {
            return null;
        }

        var screen = Host.Current.Screen.Size;
        var farthest = reach * MathF.Min(screen.X, screen.Y);
        var (found, best) = (default(TruckBase), default((bool, float)));

        // While he is asked to tap vehicles, each frame looks for it below his pointer.
        foreach (var vehicle in Host.Current.Scene.AllRunning<TruckBase>())
        {
            var distance = FindDistance(vehicle);
            var merit = (vehicle.CanHurry, -distance);

            if (distance <= farthest && (found == null || merit.CompareTo(best) > 0))
            {
                (found, best) = (vehicle, merit);
            }
        }

        return found;

        float FindDistance(TruckBase vehicle)
        {
            var (seen, least) = (vehicle.SceneObject.Get<IImproved>()!, float.PositiveInfinity);

            foreach (var seconds in Moments)
            {
                least = MathF.Min(least, Vector2.Distance(camera.ToScreen(seen.PlaceIn(seconds)), place));
            }

            return least;
        }
    }
}
