namespace Shaftwell.Ui;

/// <summary>How much the player has of a currency, on a dark plate over the scene.</summary>
public class CounterPlate : Graphic
{
    public CounterPlate(Sprite icon)
    {
        Size = new Vector2(222, 80);
        Look = Boxes.Plate with { Radius = 40 };
        Icon = new Image
        {
            Sprite = icon, Anchor = Anchor.Left, Pivot = new Vector2(0.5f), Offset = new Vector2(17, 0), Size = new Vector2(82),
        };
        Lines.Add(Number);
        Lines.Add(Note);
        Add(Lines);
        Add(Icon);
    }

    public Image Icon { get; }

    public Label Number { get; } = new() { Style = Letters.Bright, Align = Placing.Start };

    /// <summary>A second line, for those that have more to say.</summary>
    public Label Note { get; } = new() { Align = Placing.Start, Pivot = new Vector2(0, 0.5f), Active = false };

    protected Column Lines { get; } = new() { Anchor = Anchor.Fill, Inset = new Edges(62, 0, 14, 0), Along = Placing.Middle };
}
