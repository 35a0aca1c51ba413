namespace Shaftwell.Ui;

/// <summary>A card on the paper, whose parts stand side by side.</summary>
public class Card : Row
{
    public Card()
    {
        Padding = new Edges(22, 18, 22, 25);
        Spacing = 26;
        Box = Boxes.Card;
    }
}
