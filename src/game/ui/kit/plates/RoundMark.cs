namespace Shaftwell.Ui;

/// <summary>A small round sign on the corner of something: what it belongs to, or that it is done.</summary>
public sealed class RoundMark : Graphic
{
    private const float Lip = 5;

    private readonly Image icon = new() { Offset = new Vector2(0, Lip / 2) };

    /// <param name="size">Its diameter.</param>
    /// <param name="iconShare">How much of it the icon takes.</param>
    public RoundMark(float size, float iconShare = 0.77f)
    {
        Size = new Vector2(size);
        Pivot = new Vector2(0.5f);
        TakesTaps = false;
        icon.Size = new Vector2(size * iconShare);
        Add(icon);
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
    } = Tones.Green;

    private void Refresh() => Look = Boxes.Button(Tone, Lip, BoxLook.Round) with { Shadow = default };
}
