using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// What a rank makes better for good: the greatest that the player gets for all that he gives away. He sees what all his ranks together
/// make of it, and need not work out how one adds to the other.
/// </summary>
internal sealed class RankPrize : Card
{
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

    private static Label MakeTotal(IRankBoost boost) => new(boost.TotalText) { Style = Letters.Better with { Size = 112 } };
}
