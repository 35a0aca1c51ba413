using System.Numerics;
using Engine.Canvas;
using Shaftwell.Attic;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>Slides that come by themselves, and what shows that something is being waited for.</summary>
internal sealed class SlidesPage : Column
{
    public SlidesPage()
    {
        Width = 900;
        Spacing = 60;
        Sprite[] icons = [Icons.Coin, Icons.Gem, Icons.Token];
        Add(new UiSliderView([.. icons.Select<Sprite, Func<Element>>(icon => () => Slide(icon))])
        {
            Size = new Vector2(900, 520),
        });
        var wait = new Image { Sprite = Icons.Gear, Size = new Vector2(160) };
        wait.Add(new CircleStepRotator());
        Add(wait);
        var blink = new Label { Style = Letters.Name, Text = "..." };
        blink.Add(new UiAlphaAnimationView());
        Add(blink);
    }

    private static Element Slide(Sprite icon) =>
        new() { Anchor = Anchor.Fill, Content = { new Image { Sprite = icon, Size = new Vector2(320) } } };
}
