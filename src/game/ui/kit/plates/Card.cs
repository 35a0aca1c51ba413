using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>A card on the paper, whose parts stand side by side.</summary>
public class Card : Row
{
    private readonly Graphic ground = new() { Look = Boxes.Card, Anchor = Anchor.Fill, IsInLayout = false };

    public Card()
    {
        Padding = new Edges(22, 18, 22, 25);
        Spacing = 26;
        Add(ground);
    }

    /// <summary>One of the cards in <see cref="Boxes"/>.</summary>
    public BoxLook? Box
    {
        get => ground.Look as BoxLook;
        set => ground.Look = value;
    }
}
