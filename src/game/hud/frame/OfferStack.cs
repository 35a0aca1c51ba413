using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// All offers in the room of one. What ends first lies in front and opens with a tap; a tap on those behind it spreads all of
/// them out for a while.
/// </summary>
public sealed class OfferStack : Element, IFoldable
{
    private const float Apart = 148;
    private const float Peek = 24;

    /// <summary>However many they are, no more than two look out from behind the first.</summary>
    private const float PeekOfAll = 2 * Peek;

    private const float SizeBehind = 0.9f;
    private const float StaysOpen = 5;

    /// <summary>Seconds in which an offer is new. Then its light goes out, or a screen full of them would shine for ever.</summary>
    private const double StaysNew = 60;

    private readonly Chip more = new()
    {
        Anchor = Anchor.TopLeft, Pivot = new Vector2(0.5f), Offset = new Vector2(CoverInFront + 4, -8), IsInLayout = false,
    };

    /// <summary>How much of the first one belongs to the number on its corner.</summary>
    private const float CoverInFront = 36;

    /// <summary>Lies over those behind the first, and takes the tap that spreads them out.</summary>
    private readonly Element cover = new()
    {
        Anchor = Anchor.Fill,
        Inset = new Edges(DealButton.Diameter - CoverInFront, 0, -PeekOfAll, 0),
        TapMargin = new Edges(0, 40, 30, 20),
        TakesTaps = true,
        Active = false,
    };

    private readonly List<(DealButton Button, TimeSpan Left)> offers = [];
    private readonly Countdown open = new();

    public OfferStack()
    {
        Size = new Vector2(DealButton.Diameter);
        Pivot = new Vector2(0.5f, 1);
        cover.Add(new Button(Open));
        cover.Add(more);
        Add(cover);
        open.Ended.Add(Arrange);
    }

    /// <summary>Makes a button for one more offer, which is not seen until it is shown.</summary>
    public DealButton AddOffer(Tone tone)
    {
        var offer = new DealButton { Tone = tone, Anchor = Anchor.Top, Pivot = new Vector2(0.5f, 1) };
        offer.Control.Clicked.Add(() => offer.Shines = false);
        Add(offer);
        return offer;
    }

    /// <summary>Shows an offer, or takes it away.</summary>
    /// <param name="offer">Its button.</param>
    /// <param name="left">How long it can still be had; nothing if it can't.</param>
    public void Show(DealButton offer, TimeSpan? left)
    {
        var before = offers.Select(static shown => shown.Button).ToList();
        offers.RemoveAll(shown => shown.Button == offer);

        if (left is { } time)
        {
            offers.Add((offer, time));
            offers.Sort(static (one, other) => one.Left.CompareTo(other.Left));
        }

        if (offer.IsOffered != left.HasValue)
        {
            offer.IsOffered = offer.Shines = left.HasValue;
            offer.Sequence().Wait(StaysNew).Then(() => offer.Shines = false);
        }

        if (!before.SequenceEqual(offers.Select(static shown => shown.Button)))
        {
            Arrange();
        }
    }

    public bool TryFold()
    {
        var wasOpen = open.IsRunning;
        open.Stop();
        Arrange();
        return wasOpen;
    }

    protected override void ActivityChanged()
    {
        base.ActivityChanged();

        // Behind a full window nothing moves: whatever has changed meanwhile is made up for.
        if (IsActive)
        {
            Arrange();
        }
    }

    private void Open()
    {
        open.Start(StaysOpen);
        Arrange();
    }

    private void Arrange()
    {
        cover.Active = !open.IsRunning && offers.Count > 1;
        more.Text = $"+{offers.Count - 1}";

        for (var i = 0; i < offers.Count; i++)
        {
            // Each one goes behind those before it.
            var button = offers[i].Button;
            button.SiblingIndex = 0;
            button.AnimateOffset(new Vector2(open.IsRunning ? Apart * i : MathF.Min(Peek * i, PeekOfAll), 0)).Over(0.25).With(Ease.OutBack);
            var isInFront = open.IsRunning || i == 0;
            button.AnimateScale(isInFront ? 1 : SizeBehind).Over(0.25);
            button.ShowsNote = isInFront;
        }
    }
}
