using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The head of the tier window: the building as it is and as it will be, and between them the way there. When all of that is
/// bought, the next tier takes its place.
/// </summary>
public sealed class TierHead : Row
{
    private const float HeadHeight = 124;
    private const float NextSize = 108;
    private const float LargestName = 1.7f;
    private const float Swell = 1.06f;
    private const double SwellDuration = 0.16;
    private const double SpringDuration = 0.4;

    private readonly IconTile picture = new() { Size = new Vector2(HeadHeight) };
    private readonly IconTile nextPicture = new() { Size = new Vector2(NextSize), Mark = Icons.Lock };
    private readonly Label tier = new() { Style = Letters.Name with { Size = 46 }, Align = Placing.Start, Pivot = new Vector2(0, 0.5f) };
    private readonly Column progress;

    /// <summary>Springs up with the button, which pulses by itself.</summary>
    private readonly Element offer = new() { Anchor = Anchor.Fill, Active = false };
    private readonly Sparks starsOfTier = new(WindowStage.WindowOrder);
    private readonly Sparks starsOfNext = new(WindowStage.WindowOrder);

    public TierHead()
    {
        Height = HeadHeight;
        Spacing = 20;
        TakesTaps = true;
        Progressbar.Height = 46;
        progress = new Column { Anchor = Anchor.Across, Spacing = 8, Content = { tier, Progressbar } };
        offer.Add(NextTier);
        Add(picture);
        Add(new Element { Share = 1, Height = HeadHeight, Content = { progress, offer } });
        Add(nextPicture);
        picture.Add(starsOfTier);
        nextPicture.Add(starsOfNext);
    }

    public ProgressbarSliced Progressbar { get; } = new() { Tone = Tones.Green, Style = Letters.Caption with { Size = 34 } };

    public NextTierButton NextTier { get; } = new() { Anchor = Anchor.Fill };

    public Sprite? Picture
    {
        set => picture.Icon = value;
    }

    /// <summary>The building with its next tier, if there is one.</summary>
    public Sprite? NextPicture
    {
        set
        {
            nextPicture.Icon = value;
            nextPicture.Active = value != null;
        }
    }

    public string Tier
    {
        set => tier.Text = value;
    }

    /// <summary>Whether the next tier is all that is left to buy.</summary>
    public bool OffersNextTier
    {
        get => offer.Active;
        set
        {
            if (offer.Active != value)
            {
                offer.Active = value;
                offer.Scale = Vector3.One;
                progress.Active = !value;
            }
        }
    }

    /// <summary>Whether a tap buys it.</summary>
    public bool SellsNextTier => OffersNextTier && NextTier.Button.IsUsable;

    /// <summary>Shows on its picture whether the next tier can be bought now.</summary>
    public void MarkNextTier() => nextPicture.Mark = SellsNextTier ? Icons.ArrowUp : Icons.Lock;

    /// <summary>Offers the next tier for the first time, to whoever has just bought the last upgrade of this one.</summary>
    public void OpenNextTier()
    {
        Spring(offer);
        Spring(nextPicture);

        if (NextTier.Button.IsUsable)
        {
            starsOfNext.Burst(Feast.Large);
            Sounds.MissionDone.Play();
        }
    }

    /// <summary>Adds a sign that stands over the bar while that is to be seen.</summary>
    public void AddSign(Element sign) => progress.Add(sign);

    /// <summary>Shows the player how far he is from the next tier.</summary>
    public void PointOut()
    {
        Progressbar.Flash();
        (OffersNextTier ? offer : (Element)Progressbar).Jump(Swell, SwellDuration);
    }

    /// <summary>The building has just grown.</summary>
    public void Celebrate()
    {
        Spring(picture);
        tier.AnimateScale(1).From(new Vector3(LargestName)).Over(SpringDuration).With(Ease.OutBack);
        starsOfTier.Burst(Feast.Large);
    }

    private static void Spring(Element thing) =>
        thing.AnimateScale(1).From(new Vector3(0.2f)).Over(SpringDuration).With(Ease.OutBack);
}
