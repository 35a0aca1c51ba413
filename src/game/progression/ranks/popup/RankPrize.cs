using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// What a rank makes better for good: the greatest that the player gets for all that he gives away. He sees what all his ranks together
/// make of it, and need not work out how one adds to the other.
/// </summary>
internal sealed class RankPrize : Card
{
    /// <summary>Until all around it has come to rest.</summary>
    private const double SecondsToFall = 0.95;

    private const double FallSeconds = 0.2;
    private const float FirstSize = 3;

    /// <summary>Of the gain: stars burst around it, and never cover it.</summary>
    private const float HalfWidth = 190;

    private readonly Row total = new() { Spacing = 24 };

    public RankPrize(IRankBoost boost)
    {
        Box = Boxes.GoldenCard;
        Padding = new Edges(28, 6, 28, 13);
        Along = Placing.Middle;
        Add(new Image { Sprite = boost.Icon, Size = new Vector2(170) });
        Add(new Column
        {
            Content =
            {
                new Label(boost.DescriptionText) { Style = Letters.Name, Align = Placing.Start, IsSentence = true },
                total,
            },
        });

        // What he had before shows that it stays; of the first one he has to be told.
        if (boost.LastTotalText is { } last)
        {
            total.Add(new Label(last) { Style = Letters.Value with { Size = 64 } });
            total.Add(new Image { Sprite = Icons.ArrowRight, Size = new Vector2(64) });
            total.Add(MakeTotal(boost));
        }
        else
        {
            total.Add(MakeTotal(boost));
            total.Add(new Label(Localization.GetTranslation("boosters_kept")) { Style = Letters.Better with { Size = 42 } });
        }
    }

    /// <summary>It comes last, and falls into its place.</summary>
    private static Label MakeTotal(IRankBoost boost)
    {
        var stars = new StarBurst(16, speed: 900) { Radius = HalfWidth };
        var gain = new Label(boost.TotalText) { Style = Letters.Better with { Size = 112 }, Content = { stars } };
        gain.AnimateAlpha(1).From(0).After(SecondsToFall).Over(FallSeconds / 2);
        gain.AnimateScale(1).From(new Vector3(FirstSize)).After(SecondsToFall).Over(FallSeconds).With(Ease.InQuad).Then(() =>
        {
            stars.Burst();
            Sounds.NextTier.Play();
        });
        return gain;
    }
}
