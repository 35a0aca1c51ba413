using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What the first coins of a rank buy: the greatest that it brings where it makes nothing better for good.</summary>
internal sealed class RankPurse : Card
{
    public RankPurse(RankStart start)
    {
        Box = Boxes.GoldenCard;
        Padding = new Edges(28, 10, 28, 17);
        Spacing = 24;
        Along = Placing.Middle;
        Add(new Image { Sprite = Icons.Coins, Size = new Vector2(150) });
        Add(new Label(start.Promise) { Style = Letters.Better with { Size = 64 }, Share = 1, Align = Placing.Start, IsSentence = true });
    }
}
