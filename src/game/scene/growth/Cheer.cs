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

    /// <summary>How much wider the ring of a small feast is in the end.</summary>
    private const float Opening = 70;

    private readonly Halo ring = new() { Alpha = 0 };
    private readonly StarBurst stars = new(14, speed: 1100, weight: 700) { PictureSize = 80 };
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
    /// <param name="feast">How large they are.</param>
    public void Begin(IImproved thing, Feast feast)
    {
        if (Camera.Main is not { } camera)
        {
            return;
        }

        var (canvas, (foot, top)) = (Host.Current.Canvas, Extent.Of(thing).At(thing.PlaceIn(0)));
        var (low, high) = (canvas.FromWorld(foot, camera), canvas.FromWorld(top, camera));
        var size = high - low;
        ride.Thing = thing;
        pin.Spot = thing.Top;
        ring.Offset = stars.Offset = ((low + high) / 2) - canvas.FromWorld(thing.Top, camera);
        var radius = MathF.Max((size.X + size.Y) / 4, SmallestRadius);
        stars.Scale = new Vector3(feast.Force());
        stars.Radius = radius / feast.Force();
        ring.Size = new Vector2(2 * radius);
        ring.AnimateScale(1 + (Opening * feast.Times() / radius)).From(Vector3.One).Over(SecondsToOpen).With(Ease.OutQuart);
        ring.AnimateAlpha(0).From(1).Over(SecondsToOpen).With(Ease.InCubic);
        stars.Burst();
    }
}
