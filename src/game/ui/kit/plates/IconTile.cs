namespace Shaftwell.Ui;

/// <summary>An icon on a coloured tile; what is not open yet loses its colours and gets a padlock.</summary>
public sealed class IconTile : Graphic
{
    private readonly Image icon = new() { Anchor = Anchor.Fill, Inset = 8 };
    private readonly Image mark = new()
    {
        Anchor = Anchor.BottomRight, Offset = new Vector2(12, -10), Active = false,
    };

    public IconTile()
    {
        Size = new Vector2(130);
        Add(icon);
        Add(mark);
        Refresh();
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set => icon.Sprite = value;
    }

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = Tones.Sky;

    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            Mark = value ? Icons.Lock : null;
            Refresh();
        }
    }

    /// <summary>Whether it has lost its colours, as something does that is off.</summary>
    public bool IsFaded
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>A small icon on its corner.</summary>
    public Sprite? Mark
    {
        get => mark.Sprite;
        set => mark.ShowIfAny(value);
    }

    protected override void SizeChanged() => Refresh();

    private void Refresh()
    {
        var isGrey = IsLocked || IsFaded;
        Look = Boxes.Tile(isGrey ? Tones.Stone : Tone, MathF.Min(34, Size.Y * 0.23f));
        icon.IsGrey = isGrey;
        icon.Alpha = isGrey ? 0.6f : 1;
        mark.Size = new Vector2(Size.Y * 0.55f);
    }
}
