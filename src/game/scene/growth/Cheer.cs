using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Calls the eye to what has just become better: golden rings open around it, and stars burst out of it. They keep
/// their size, so one sees them from any distance.
/// </summary>
public sealed class Cheer : CanvasLayer
{
    private const float FirstSize = 0.8f;
    private const float LastSize = 2.8f;
    private const double SecondsToOpen = 0.9;

    /// <summary>From the top of a thing to its middle.</summary>
    private static readonly Vector2 Middle = new(0, -60);

    private readonly Halo ring = new() { Offset = Middle, Size = new Vector2(110), Alpha = 0 };
    private readonly Confetti stars = new(14, isPaper: false, speed: 1100, weight: 700) { Offset = Middle, Radius = 60, PictureSize = 100 };
    private readonly RidesAlong ride = new();
    private readonly WorldPin pin;

    public Cheer()
        : base("Cheer")
    {
        Order = -1;
        LetsTapsThrough = true;
        Add(pin = new WorldPin { LetsTapsThrough = true, Content = { ring, stars, ride } });
    }

    /// <param name="thing">What has become better. They stay with it wherever it goes.</param>
    public void Begin(IImproved thing)
    {
        Begin(thing.Top);
        ride.Thing = thing;
    }

    /// <param name="place">The place of the world over what has become better.</param>
    public void Begin(Vector3 place)
    {
        ride.Thing = null;

        if (HUDNewsView.IsSeenNear(place))
        {
            return;
        }

        pin.Spot = place;
        ring.AnimateScale(LastSize).From(new Vector3(FirstSize)).Over(SecondsToOpen).With(Ease.OutQuart);
        ring.AnimateAlpha(0).From(1).Over(SecondsToOpen).With(Ease.InCubic);
        stars.Burst();
    }
}
