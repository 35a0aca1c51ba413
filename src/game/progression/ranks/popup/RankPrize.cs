using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What a rank makes better for good: the greatest that the player gets for all that he gives away.</summary>
internal sealed class RankPrize : Card
{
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
                new Row
                {
                    Spacing = 24,
                    Content =
                    {
                        new Label("+" + boost.PercentText) { Style = Letters.Better with { Size = 112 } },
                        new Label(Localization.GetTranslation("boosters_kept")) { Style = Letters.Better with { Size = 42 } },
                    },
                },
            },
        });
    }
}
