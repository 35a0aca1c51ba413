namespace Shaftwell.Ui;

/// <summary>The fat button with an icon, a text and, if there is more to say, a smaller line below it.</summary>
public class CandyButton : Pressable
{
    private const float IconSize = 1.26f;
    private const float NoteSize = 0.68f;

    private readonly Image icon = new() { Active = false };
    private readonly Label label = new() { Active = false };
    private readonly Label note = new() { Active = false };
    private readonly Pulse? pulse;

    public CandyButton()
    {
        Size = new Vector2(256, 108);
        Face.Padding = new Edges(14, 0);
        Content.Add(icon);
        Words.Add(label);
        Words.Add(note);
        Content.Add(Words);
    }

    public string Text
    {
        get => label.Text;
        set => label.ShowIfAny(value);
    }

    /// <summary>A second line below the text.</summary>
    public string Note
    {
        get => note.Text;
        set
        {
            note.ShowIfAny(value);
            Refresh();
        }
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set => icon.ShowIfAny(value);
    }

    /// <summary>Whether it is the one that we want pressed: it glows and pulses.</summary>
    public bool IsMain
    {
        init
        {
            if (value)
            {
                Pulse = new Pulse();
            }
        }
    }

    /// <summary>How it pulses, if it is the main one and in a hurry.</summary>
    public Pulse Pulse
    {
        init
        {
            pulse = value;
            Add(value);
        }
    }

    protected Image IconImage => icon;

    /// <summary>The text with its note.</summary>
    protected Column Words { get; } = new() { Across = Placing.Middle };

    public TextStyle Style
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = Letters.Button;

    /// <summary>The letters on a grey face.</summary>
    protected virtual TextStyle DisabledStyle => Style with { Edge = 0, Foot = null, Colour = Inks.Disabled };

    /// <summary>Those of its second line.</summary>
    protected virtual TextStyle DisabledNoteStyle => DisabledStyle;

    protected override BoxLook MakeBox(Tone tone, float height)
    {
        var box = Boxes.Button(tone, Math.Clamp(height * 0.11f, 6, 16), height > 150 ? 42 : MathF.Min(28, height * 0.3f));
        return pulse != null ? Boxes.Glowing(box) : box;
    }

    protected override void Refresh()
    {
        base.Refresh();

        // What cannot be pressed calls nobody.
        pulse?.Enabled = !LooksDisabled;
        label.Style = LooksDisabled ? DisabledStyle : Style;
        note.Style = (LooksDisabled ? DisabledNoteStyle : Style) with { Size = Style.Size * NoteSize };
        icon.Size = new Vector2(Style.Size * IconSize * (note.Active ? 1.6f : 1));
        Face.Spacing = Style.Size * 0.16f;
    }
}
