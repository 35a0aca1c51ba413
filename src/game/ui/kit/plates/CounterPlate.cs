using System.Numerics;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>How much the player has of a currency, on a dark plate over the scene.</summary>
public sealed class CounterPlate : Graphic
{
    private const float NoteSize = 32;
    private const float SmallShare = 0.5f;
    private const double SwellSeconds = 0.2;
    private const double SecondsToRead = 0.9;

    private readonly Label number;
    private readonly Label note;

    private readonly Label largeNote = new();

    /// <summary>The second line once more, painted as large as it is seen while it climbs. It covers whatever lies around it.</summary>
    private readonly Row climb = new()
    {
        Anchor = Anchor.TopLeft, Offset = new Vector2(138, -64), Active = false,
        Content =
        {
            new Graphic
            {
                Look = Boxes.Plate with { Radius = 32 }, Anchor = Anchor.Fill, Inset = new Edges(-24, 16, -28, 0), IsInLayout = false,
            },
        },
    };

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
            Style = Letters.Income with { Size = NoteSize }, Align = Placing.Start, Active = isLarge,
        };
        climb.Add(largeNote);
        Add(new Column
        {
            Anchor = Anchor.Fill,
            Inset = isLarge ? new Edges(138, 0, 20, 0) : new Edges(62, 0, 14, 0),
            Along = Placing.Middle,
            Across = Placing.Start,
            Spacing = -14,
            Content = { number, note },
        });
        Add(Icon);
        Add(climb);
    }

    public Image Icon { get; }

    public Label Number => number;

    public Label Note => note;

    public void WriteNote(string text) => note.Text = largeNote.Text = text;

    /// <summary>Makes the second line so large for a moment that nobody misses how it climbs.</summary>
    public void SwellNote()
    {
        climb.StopAnimations();
        climb.Scale = climb.Active ? climb.Scale : new Vector3(SmallShare);
        climb.Active = true;
        largeNote.Style = note.Style with { Size = NoteSize / SmallShare };
        climb.AnimateScale(1).Over(SwellSeconds).With(Ease.OutBack).Then(() =>
            climb.AnimateScale(SmallShare).After(SecondsToRead).Over(SwellSeconds).Then(() => climb.Active = false));
    }
}
