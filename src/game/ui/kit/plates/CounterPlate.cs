namespace Shaftwell.Ui;

/// <summary>How much the player has of a currency, on a dark plate over the scene.</summary>
public sealed class CounterPlate : Graphic
{
    private const float NoteSize = 32;
    private const float LargeNoteSize = 41;

    private const double SwellSeconds = 0.1;
    private const double SecondsToRead = 0.9;

    private Animation? climb;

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
        Number = new Label { Style = isLarge ? Letters.Counter : Letters.Bright, Align = Placing.Start };
        Note = new Label
        {
            Style = Letters.Income with { Size = NoteSize }, Align = Placing.Start, Pivot = new Vector2(0, 0.5f), Active = isLarge,
        };
        Add(new Column
        {
            Anchor = Anchor.Fill,
            Inset = isLarge ? new Edges(138, 0, 20, 0) : new Edges(62, 0, 14, 0),
            Along = Placing.Middle,
            Spacing = -14,
            Content = { Number, Note },
        });
        Add(Icon);
    }

    public Image Icon { get; }

    public Label Number { get; }

    public Label Note { get; }

    /// <summary>Lets the second line be larger for a moment, so that nobody misses how it climbs.</summary>
    public void SwellNote()
    {
        Note.Style = Note.Style with { Size = LargeNoteSize };
        Note.Jump(1.1f, SwellSeconds);
        climb?.Stop();
        climb = this.Sequence().Wait(SecondsToRead).Then(() => Note.Style = Note.Style with { Size = NoteSize });
    }
}
