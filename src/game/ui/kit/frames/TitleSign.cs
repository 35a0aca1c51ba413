namespace Shaftwell.Ui;

/// <summary>The sign with the name of a window.</summary>
public sealed class TitleSign : Graphic
{
    private readonly Image icon = new() { Active = false };
    private readonly Label label = new() { Style = Letters.Title };

    public TitleSign()
    {
        Size = new(620, 116);
        Look = new SignLook(Tone);
        Add(new Row
        {
            Anchor = Anchor.Fill, Padding = new Edges(64, 0), Spacing = 12, Along = Placing.Middle,
            Content = { icon, label },
        });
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
            Look = new SignLook(value);
        }
    } = Tones.Yellow;
}
