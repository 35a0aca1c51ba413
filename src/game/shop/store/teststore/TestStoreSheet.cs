using Engine.Input;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>
/// Asks whether the player wants to pay. It comes from outside as the sheet of a real store would, so it lies in front
/// of every window and looks like none.
/// </summary>
public sealed class TestStoreSheet : Component, IUpdate
{
    private const double SlideTime = 0.25;

    /// <summary>Nobody pays with the second tap of a hasty finger.</summary>
    private const double SecondsToRead = 0.6;
    private const float Height = 590;
    private const float Margin = 24;

    private static readonly BoxLook Paper = new() { Radius = 48, Face = new Fade(0xFFFFFF, 0xF4F6FC) };
    private static readonly Vector2 Below = new(0, -Height);

    private readonly Action<bool> answer;
    private readonly CanvasLayer layer;
    private readonly Element sheet;
    private readonly double opened = Host.Current.Clock.RealTime;
    private bool isAnswered;

    private TestStoreSheet(CatalogueEntry product, string price, Action<bool> answer)
    {
        this.answer = answer;
        sheet = new Column
        {
            Anchor = Anchor.Bottom,
            Offset = new Vector2(0, Margin),
            Size = new Vector2(1080 - (2 * Margin), Height),
            Padding = new Edges(60, 44, 60, 50),
            Spacing = 30,
            Box = Paper,
            Content =
            {
                new Label(Localization.GetTranslation("test_store_title")) { Style = Letters.Option },
                new Row
                {
                    Share = 1,
                    Spacing = 36,
                    Across = Placing.Middle,
                    Content =
                    {
                        new Image { Sprite = new Sprite("icons", product.Icon), Size = new Vector2(180) },
                        new Column
                        {
                            Share = 1,
                            Spacing = 8,
                            Content =
                            {
                                new Label(Localization.GetTranslation(product.Title))
                                {
                                    Style = Letters.Option, Align = Placing.Start,
                                },
                                new Label(Localization.GetTranslation("test_store_note"))
                                {
                                    Style = Letters.Better, Align = Placing.Start, IsSentence = true,
                                },
                            },
                        },
                        new Label(price) { Style = Letters.Name with { Size = 64 } },
                    },
                },
                new Row
                {
                    Spacing = 30,
                    Content =
                    {
                        Button("test_store_cancel", Tones.Blue, () => Close(isPaid: false)),
                        Button("test_store_buy", Tones.Green, Pay),
                    },
                },
            },
        };
        layer = new CanvasLayer("Store") { Order = WindowStage.SystemOrder + 50, Content = { sheet } };
        layer.Add(this);
    }

    /// <param name="product">What he is to pay for.</param>
    /// <param name="price">With its currency.</param>
    /// <param name="answer">Hears once whether he pays.</param>
    public static void Open(CatalogueEntry product, string price, Action<bool> answer) =>
        Host.Current.Scene.Add(new TestStoreSheet(product, price, answer).layer);

    public UpdateOrder Order => UpdateOrder.Foremost;

    public void Update()
    {
        if (Host.Current.Input.Take(Key.Back))
        {
            Close(isPaid: false);
        }
    }

    protected override void Start() =>
        sheet.AnimateOffset(sheet.Offset).From(Below).Over(SlideTime).With(Ease.OutQuad);

    private static CandyButton Button(string text, Tone tone, Action clicked) => new()
    {
        Text = Localization.GetTranslation(text),
        Tone = tone,
        Share = 1,
        Height = 150,
        Style = Letters.Button with { Size = 54 },
        Clicked = clicked,
    };

    private void Pay()
    {
        if (Host.Current.Clock.RealTime > opened + SecondsToRead)
        {
            Close(isPaid: true);
        }
    }

    private void Close(bool isPaid)
    {
        if (isAnswered)
        {
            return;
        }

        isAnswered = true;
        sheet.LetsTapsThrough = true;
        sheet.AnimateOffset(Below).Over(SlideTime).With(Ease.InQuad).Then(layer.Destroy);
        answer(isPaid);
    }
}
