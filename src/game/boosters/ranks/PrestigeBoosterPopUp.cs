using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Tells what a booster does.</summary>
public sealed class PrestigeBoosterPopUp : BaseOptionsWindow<PrestigeBoosterPopUp.MyOptions>, IWindow
{
    private static readonly Vector2 Middle = new(0, 215);

    private readonly Image icon = new() { Size = new Vector2(400), Offset = Middle };
    private readonly Label description = new()
    {
        Style = Letters.Sentence with { Size = 44, IsHeavy = true }, IsSentence = true,
    };

    private readonly Label percent = new() { Style = Letters.Title with { Size = 104, Foot = 0xE9D0FF } };
    private readonly WindowFrame frame;

    private PrestigeBoosterPopUp() => frame = new WindowFrame
    {
        View = this,
        IsPopup = true,
        Offset = new Vector2(0, -160),
        Sign = { Tone = Tones.Purple },
        Margin = new Edges(38, 110, 38, 44),
        Behind =
        {
            new Rays(0x7A4CFF, 0x8A5CFF) { Offset = Middle },
            icon,
            new Sparkle(72) { Offset = Middle + new Vector2(-250, 120) },
            new Sparkle(96, 0.5) { Offset = Middle + new Vector2(260, 140) },
            new Sparkle(52, 0.9) { Offset = Middle + new Vector2(230, -100) },
        },
        Content =
        {
            description,
            new Row
            {
                Along = Placing.Middle,
                Padding = new Edges(0, 16, 0, 20),
                Content =
                {
                    new Card
                    {
                        Box = Boxes.PurpleCard,
                        Padding = new Edges(40, 20, 40, 28),
                        Spacing = 10,
                        Content = { new Image { Sprite = Icons.ArrowUp, Size = new Vector2(112) }, percent },
                    },
                },
            },
            new Label(Translate("boosters_kept"))
            {
                Style = Letters.FaintSentence with { Size = 38 },
            },
        },
    };

    public static Element Create() => new PrestigeBoosterPopUp().frame;

    protected override void Start()
    {
        var booster = GivenOptions!.Booster;
        frame.Title = booster.LabelText;
        icon.Sprite = booster.Icon;
        description.Text = booster.DescriptionText;
        percent.Text = booster.PercentText;
    }

    public sealed class MyOptions : WindowOptions
    {
        public required PrestigeBooster Booster { get; init; }
    }
}
