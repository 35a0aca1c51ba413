using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>The guide explains something through a hole in the shade.</summary>
internal sealed class GuidePage : Element
{
    public GuidePage()
    {
        Anchor = Anchor.Fill;
        var shade = new Shade(0.4f);
        shade.Open(new Vector2(-170, -130), 118);
        Add(shade);
        Add(new Image
        {
            Sprite = new Sprite("people", "guide-attention_01"), Anchor = Anchor.BottomRight, Size = new Vector2(520, 720),
        });
        Add(new SpeechPanel
        {
            Text = "The refinery is full of ore! Tap the arrow and make the furnace faster.",
            Anchor = Anchor.BottomLeft,
            Offset = new Vector2(40, 100),
        });
        Add(new TitleSign
        {
            Text = "Rosa", Tone = Tones.Blue, Size = new Vector2(320, 84), Style = Letters.Title with { Size = 46 },
            Anchor = Anchor.BottomRight, Offset = new Vector2(-34, 14),
        });
    }
}
