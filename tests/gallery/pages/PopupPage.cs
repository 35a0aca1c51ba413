using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using static Gallery.Phrases;

namespace Gallery;

/// <summary>A popup whose hero breaks out of the frame, with rays behind.</summary>
internal sealed class PopupPage : Element
{
    private static readonly TextStyle Large = Letters.Button with { Size = 56 };

    public PopupPage()
    {
        Anchor = Anchor.Fill;
        var window = new WindowFrame
        {
            Title = Say("Welcome back!"),
            Width = 900,
            CanClose = false,
            Offset = new Vector2(0, -200),
            Content =
            {
                new Label(Say("Your crew worked while you were away")) { Style = Letters.Sentence },
                new Row
                {
                    Along = Placing.Middle,
                    Content = { new ProgressbarSliced { Size = new Vector2(580, 44), Value = 0.84f, Text = "6 h 42 min / 8 h" } },
                },
                new Card
                {
                    Box = Boxes.GoldenCard,
                    Along = Placing.Middle,
                    Content =
                    {
                        new Image { Sprite = Icons.Coin, Size = new Vector2(136) },
                        new Label("84.6 M") { Style = Letters.Hero },
                    },
                },
                new Row
                {
                    Spacing = 30,
                    Content =
                    {
                        new CandyButton
                        {
                            Text = Say("Claim"), Tone = Tones.Blue, Height = 168, Share = 1, Style = Large,
                        },
                        new CandyButton
                        {
                            Text = Say("Claim") + " × 3", Note = "<sprite=2> 253.8 M", Icon = Icons.Video, Height = 190,
                            Share = 1.25f, Style = Large,
                        },
                    },
                },
            },
        };
        Add(new ShadingUI(0.34f, blurs: true));
        Add(new Rays { Offset = new Vector2(0, 320) });
        Add(new Image { Sprite = new Sprite("people", "boris"), Size = new(364), Offset = new Vector2(0, 390) });
        Add(window);
    }
}
