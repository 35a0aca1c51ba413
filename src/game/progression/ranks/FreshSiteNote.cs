using System.Numerics;
using Engine;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Says that a new rank begins on an empty site, and how much faster that earns than the last one did.</summary>
internal sealed class FreshSiteNote : Card
{
    private readonly Column lines;

    public FreshSiteNote(RankStart start)
    {
        Box = new BoxLook { Radius = 34, Face = (Colour)0xF2D9AC };
        Padding = new Edges(26, 20);
        Add(new Image { Sprite = Icons.Refresh, Size = new Vector2(96) });
        Add(lines = new Column
        {
            Share = 1,
            Spacing = 6,
            Content =
            {
                new Label(Localization.GetTranslation("PopupComponents/rank_up_fresh"))
                {
                    Style = Letters.Sentence with { Size = 38, IsHeavy = true }, IsSentence = true,
                    Align = Placing.Start,
                },
                new FasterStart(start, Letters.Value, Letters.Better),
            },
        });
    }

    /// <summary>With what a new player begins all the same.</summary>
    public Element? Goods
    {
        init
        {
            if (value != null)
            {
                lines.Add(value);
            }
        }
    }
}
