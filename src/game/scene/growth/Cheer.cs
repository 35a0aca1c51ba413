using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Calls the eye to what has just become better: a golden ring opens around it, and stars fly to all sides. Nothing covers the thing itself,
/// and from afar they are larger than that.
/// </summary>
public sealed class Cheer : CanvasLayer
{
    private const double SecondsToOpen = 0.9;

    /// <summary>The ring around something far away.</summary>
    private const float SmallestRadius = 60;

    /// <summary>How much wider the ring is in the end.</summary>
    private const float Opening = 100;

    /// <summary>From the top of a thing to its middle, if only its place is known.</summary>
    private static readonly Vector2 Middle = new(0, -60);

    private readonly Halo ring = new() { Alpha = 0 };
    private readonly StarBurst stars = new(14, speed: 1100, weight: 700) { PictureSize = 100 };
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
        if (Camera.Main is { } camera)
        {
            var (canvas, (foot, top)) = (Host.Current.Canvas, Extent.Of(thing).At(thing.PlaceIn(0)));
            var (low, high) = (canvas.FromWorld(foot, camera), canvas.FromWorld(top, camera));
            var size = high - low;
            Begin(thing.Top, ((low + high) / 2) - canvas.FromWorld(thing.Top, camera), (size.X + size.Y) / 4);
            ride.Thing = thing;
        }
    }

    /// <param name="place">The place of the world over what has become better.</param>
    public void Begin(Vector3 place) => Begin(place, Middle, SmallestRadius);

    private void Begin(Vector3 place, Vector2 middle, float radius)
    {
        ride.Thing = null;

        if (HUDNewsView.IsSeenNear(place))
        {
            return;
        }

        pin.Spot = place;
        ring.Offset = stars.Offset = middle;
        stars.Radius = MathF.Max(radius, SmallestRadius);
        ring.Size = new Vector2(2 * stars.Radius);
        ring.AnimateScale(1 + (Opening / stars.Radius)).From(Vector3.One).Over(SecondsToOpen).With(Ease.OutQuart);
        ring.AnimateAlpha(0).From(1).Over(SecondsToOpen).With(Ease.InCubic);
        stars.Burst();
    }
}
