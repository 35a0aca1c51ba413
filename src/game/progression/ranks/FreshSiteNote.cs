using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Says how much better a new rank begins than the last one did, and that it begins on an empty site. What the player wins is
/// read first.
/// </summary>
internal sealed class FreshSiteNote : Card
{
    /// <param name="start">Knows with how much both ranks begin.</param>
    /// <param name="isToldByGuide">Whether she says what begins anew.</param>
    public FreshSiteNote(RankStart start, bool isToldByGuide)
    {
        Box = Boxes.GoldenCard;
        Padding = new Edges(26, 14, 26, 22);
        Add(new Column
        {
            Share = 1,
            Spacing = 6,
            Across = Placing.Middle,
            Content =
            {
                new FasterStart(start, Letters.Value with { Size = 46 }, Letters.Better with { Size = 58 }),
                new Label(Localization.GetTranslation("rank_up_fresh"))
                {
                    Style = Letters.Sentence with { Size = 32, IsHeavy = true }, IsSentence = true, Active = !isToldByGuide,
                },
            },
        });
    }
}
