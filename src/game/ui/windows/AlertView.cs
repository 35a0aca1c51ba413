namespace Shaftwell.Ui;

/// <summary>A short notice that goes away by itself.</summary>
public sealed class AlertView : BaseOptionsWindow<AlertOptions>, IWindow
{
    private const double FadeDuration = 0.3;

    private static readonly TextStyle TitleStyle = Letters.Button with { Size = 56 };
    private static readonly TextStyle NoteStyle = Letters.Sentence with { Size = 38, Colour = 0xE6F0FF };

    private readonly Image picture = new() { Size = new Vector2(150) };
    private readonly Label title = new() { Style = TitleStyle, Align = Placing.Start };
    private readonly Label note = new() { Style = NoteStyle, Align = Placing.Start, IsSentence = true };

    public override bool HasShade => false;

    public static Element Create()
    {
        var alert = new AlertView();
        return new Row
        {
            Box = Boxes.Frame,
            Size = new Vector2(900, 210),
            Padding = new Edges(38, 20),
            Spacing = 30,
            Content =
            {
                alert,
                alert.picture,
                new Column { Share = 1, Spacing = 6, Content = { alert.title, alert.note } },
            },
        };
    }

    public override Animation ShowAnimation()
    {
        Element.Alpha = 0;
        return Element.AnimateAlpha(1).Over(FadeDuration);
    }

    public override Animation HideAnimation() => Element.AnimateAlpha(0).Over(FadeDuration);

    protected override void Wake()
    {
        base.Wake();
        CompleteShowEvent.Add(() => StartRoutine(HideLater()));
    }

    protected override void Start()
    {
        var lines = (GivenOptions?.Message ?? "").Split('\n', 2);
        picture.Sprite = GivenOptions?.Picture;
        title.Text = lines[0];
        note.Text = lines.Length > 1 ? lines[1] : "";
    }

    private IEnumerator<Wait> HideLater()
    {
        yield return Wait.Seconds(GivenOptions?.StayDuration ?? 0);
        Hide();
    }
}
