using System.Numerics;
using Engine;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Says how much faster a new rank begins than the last one did, and that it begins on an empty site. What the player wins is
/// read first.
/// </summary>
internal sealed class FreshSiteNote : Card
{
    private const float GainSize = 40;

    /// <param name="start">Knows with how much both ranks begin.</param>
    /// <param name="goods">What a new player has then, if nothing else tells him.</param>
    public FreshSiteNote(RankStart start, Element? goods)
    {
        Box = new BoxLook { Radius = 34, Face = (Colour)0xF2D9AC };
        Padding = new Edges(26, 20);
        Add(new Image { Sprite = Icons.Refresh, Size = new Vector2(84) });
        var lines = new Column
        {
            Share = 1,
            Spacing = 6,
            Content =
            {
                new FasterStart(start, Letters.Value with { Size = GainSize }, Letters.Better with { Size = GainSize }),
            },
        };

        if (goods != null)
        {
            lines.Add(goods);
        }

        lines.Add(new Label(Localization.GetTranslation("rank_up_fresh"))
        {
            Style = Letters.Sentence with { Size = 34, IsHeavy = true }, IsSentence = true, Align = Placing.Start,
        });
        Add(lines);
    }
}
