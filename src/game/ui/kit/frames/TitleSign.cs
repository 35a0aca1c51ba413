namespace Shaftwell.Ui;

/// <summary>The sign with the name of a window.</summary>
public sealed class TitleSign : Row
{
    private readonly Image icon = new() { Active = false };
    private readonly Label label = new() { Style = Letters.Title };

    public TitleSign()
    {
        Size = new(620, 116);
        Padding = new Edges(64, 0);
        Spacing = 12;
        Along = Placing.Middle;
        Box = new SignLook(Tone);
        Add(icon);
        Add(label);
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public TextStyle Style
    {
        get => label.Style;
        set => label.Style = value;
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set
        {
            icon.ShowIfAny(value);
            icon.Size = new(Size.Y * 0.9f);
        }
    }

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            Box = new SignLook(value);
        }
    } = Tones.Yellow;
}
