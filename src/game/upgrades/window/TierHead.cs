using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The head of the tier window: the building, its tier and how much of that is bought. When all is, the next tier takes
/// the place of the bar.
/// </summary>
public sealed class TierHead : Row
{
    private const float Swell = 1.06f;
    private const double SwellDuration = 0.16;

    private readonly IconTile picture = new() { Size = new Vector2(158) };
    private readonly Label tier = new() { Style = Letters.Name with { Size = 46 }, Align = Placing.Start };
    private readonly Column progress;

    public TierHead()
    {
        Height = 158;
        Spacing = 26;
        Progressbar.Height = 46;
        progress = new Column { Share = 1, Spacing = 16, Content = { tier, Progressbar } };
        Add(picture);
        Add(progress);
        Add(NextTier);
    }

    public ProgressbarSliced Progressbar { get; } = new() { Tone = Tones.Green, IsPercentage = true };

    public NextTierButton NextTier { get; } = new() { Share = 1, Active = false };

    public Sprite? Picture
    {
        set => picture.Icon = value;
    }

    public string Tier
    {
        set => tier.Text = value;
    }

    /// <summary>Whether the next tier is all that is left to buy.</summary>
    public bool OffersNextTier
    {
        set
        {
            progress.Active = !value;
            NextTier.Active = value;
        }
    }

    /// <summary>Shows the player how far he is from the next tier.</summary>
    public void PointOut()
    {
        Progressbar.Flash();
        (NextTier.Active ? NextTier : (Element)Progressbar).Jump(Swell, SwellDuration);
    }
}
