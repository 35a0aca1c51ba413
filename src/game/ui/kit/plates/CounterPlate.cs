using System.Numerics;
using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>How much the player has of a currency, on a dark plate over the scene.</summary>
public sealed class CounterPlate : Graphic
{
    private readonly Label number;
    private readonly Label note;

    /// <param name="icon">The currency.</param>
    /// <param name="isLarge">For the coins, which have a second line for what comes in.</param>
    public CounterPlate(Sprite icon, bool isLarge = false)
    {
        Size = isLarge ? new Vector2(460, 100) : new Vector2(222, 80);
        Look = Boxes.Plate with { Radius = isLarge ? 34 : 40 };
        Icon = new Image
        {
            Sprite = icon,
            Anchor = Anchor.Left,
            Pivot = new Vector2(0.5f),
            Offset = new Vector2(isLarge ? 77 : 17, 0),
            Size = new Vector2(isLarge ? 102 : 82),
        };
        number = new Label { Style = isLarge ? Letters.Counter : Letters.Bright, Align = Placing.Start };
        note = new Label
        {
            Style = Letters.Income with { Size = 32 }, Align = Placing.Start, Active = isLarge,
            Pivot = new Vector2(0, 1),
        };
        Add(new Column
        {
            Anchor = Anchor.Fill,
            Inset = isLarge ? new Edges(138, 0, 20, 0) : new Edges(62, 0, 14, 0),
            Along = Placing.Middle,
            Spacing = -14,
            Content = { number, note },
        });
        Add(Icon);
    }

    public Image Icon { get; }

    public Label Number => number;

    public Label Note => note;
}
