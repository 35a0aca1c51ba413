namespace Shaftwell.Ui;

/// <summary>A round button with one icon.</summary>
public class RoundButton : Pressable
{
    private readonly Image icon = new();
    private readonly float iconShare;

    /// <param name="size">Its diameter.</param>
    /// <param name="iconShare">How much of it the icon takes.</param>
    public RoundButton(float size = 132, float iconShare = 0.79f)
    {
        this.iconShare = iconShare;
        Size = new Vector2(size);
        Tone = Tones.Navy;
        Content.Add(icon);
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set => icon.Sprite = value;
    }

    protected override BoxLook MakeBox(Tone tone, float height) => Boxes.Button(tone, height * 0.075f, BoxLook.Round);

    protected override void Refresh()
    {
        base.Refresh();
        icon.Size = ActualSize * iconShare;
        icon.IsGrey = LooksDisabled;
    }
}
