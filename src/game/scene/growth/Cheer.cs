using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Calls the eye to what has just become better: a golden ring opens around its new part, and stars fly to all sides of it. A large feast has many
/// large ones, and a huge one coins as well; for a triumph those rain anyway. Nothing covers the thing itself, and from afar they are larger than that.
/// </summary>
public sealed class Cheer : CanvasLayer
{
    /// <summary>Of a layer behind all that is written over the site.</summary>
    public const int BackOrder = -2;

    private const double SecondsToOpen = 0.9;

    /// <summary>The ring around something far away.</summary>
    private const float SmallestRadius = 60;

    /// <summary>How much wider the ring of a small feast is in the end.</summary>
    private const float Opening = 70;

    private readonly Dictionary<Feast, StarBurst> stars = new()
    {
        [Feast.Small] = new(8, speed: 900, weight: 700) { PictureSize = 64 },
        [Feast.Large] = new(14, speed: 1500, weight: 900) { PictureSize = 120 },
        [Feast.Huge] = new(12, speed: 2100, weight: 1100) { PictureSize = 170 },
        [Feast.Triumph] = new(18, speed: 2500, weight: 1100) { PictureSize = 200 },
    };

    private readonly StarBurst coins = new(14, speed: 1800, weight: 1500) { Picture = Icons.Coin, PictureSize = 130 };
    private readonly RidesAlong ride = new();
    private readonly WorldPin pin;

    /// <summary>Comes down with a new part, and goes along with it.</summary>
    private readonly WorldPin partPin;

    /// <summary>Each one is new: for a moment another one would still be seen in its old size, and beside the thing.</summary>
    private Halo? ring;

    public Cheer()
        : base("Cheer")
    {
        Order = BackOrder;
        LetsTapsThrough = true;
        Add(partPin = new WorldPin { LetsTapsThrough = true });
        Add(pin = new WorldPin { LetsTapsThrough = true, Content = { coins, ride } });

        foreach (var burst in stars.Values)
        {
            pin.Add(burst);
        }
    }

    /// <param name="thing">What has become better. They stay with it wherever it goes.</param>
    /// <param name="feast">How large they are.</param>
    public void Begin(IImproved thing, Feast feast)
    {
        if (Camera.Main is not { } camera)
        {
            return;
        }

        var (whole, place) = (Extent.Of(thing), thing.PlaceIn(0));

        // Wherever the view goes meanwhile, they stay around its middle.
        pin.Spot = place + whole.Middle;
        (ride.Thing, ride.FromTop) = (thing, pin.Spot - thing.Top);
        var radius = Measure(whole, place);

        if (FindNewest(thing) is { } part)
        {
            (partPin.Target, partPin.Spot) = (part, part.Middle);
            OpenRing(partPin, Measure(Extent.Of(part), part.WorldPosition), feast);
        }
        else
        {
            OpenRing(pin, radius, feast);
        }

        Throw(stars[feast], radius);

        if (feast == Feast.Huge)
        {
            Throw(coins, radius);
        }

        float Measure(Extent extent, Vector3 place)
        {
            var (begin, end) = extent.At(place);
            var (low, high) = (Host.Current.Canvas.FromWorld(begin, camera), Host.Current.Canvas.FromWorld(end, camera));
            return MathF.Max((high.X - low.X + high.Y - low.Y) / 4, SmallestRadius);
        }
    }

    /// <summary>What has come for the purchase itself, rather than the prize for its whole tier.</summary>
    private static Extra? FindNewest(IImproved thing) =>
        thing.SceneObject.GetAllBelow<Extra>().FindAll(static part => part.IsNew).MinBy(static part => part.IsPrize);

    private void OpenRing(WorldPin around, float radius, Feast feast)
    {
        ring?.Destroy();
        ring = new Halo { Size = new Vector2(2 * radius), AppearsWhole = true };
        around.Add(ring);
        ring.AnimateScale(1 + (Opening * feast.Times() / radius)).Over(SecondsToOpen).With(Ease.OutQuart);
        ring.AnimateAlpha(0).Over(SecondsToOpen).With(Ease.InCubic);
    }

    private void Throw(StarBurst burst, float radius)
    {
        burst.Radius = radius + (burst.PictureSize / 2);
        burst.Burst();
    }
}
