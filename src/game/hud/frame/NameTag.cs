using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>Tells the name of a round button at the right edge when it comes: its picture alone is a riddle to whoever sees it first.</summary>
public sealed class NameTag : Element
{
    /// <summary>The longest name is shorter, in any language.</summary>
    private const float Room = 600;

    private const double ReadSeconds = 4;
    private const double FadeSeconds = 0.3;

    private NameTag(string name, float height)
    {
        Anchor = Anchor.Left;
        Pivot = new Vector2(1, 0.5f);
        Offset = new Vector2(-14, height);
        Size = new Vector2(Room, 58);
        IsInLayout = false;
        Add(new Chip
        {
            Anchor = Anchor.Right, Height = Size.Y, Style = Letters.Caption with { Size = 38 }, Text = Localization.GetTranslation(name),
        });
    }

    /// <param name="button">The button.</param>
    /// <param name="name">The key of its name.</param>
    /// <param name="height">How far above its middle there is room for it.</param>
    public static void Show(Element button, string name, float height = 0)
    {
        var tag = new NameTag(name, height);
        button.Add(tag);
        tag.AnimateAlpha(0).After(ReadSeconds).Over(FadeSeconds).Then(tag.Destroy);
    }
}
