using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Shows the sprite of a name such as "icons/coin".</summary>
public class CheatImageGetterView : CheatEntryView
{
    private readonly Image image = new() { Size = new Vector2(130) };
    private readonly Label errorText = new() { Style = Letters.Value with { Colour = Inks.Missing } };

    public CheatImageGetterView()
    {
        Card.Add(image);
        Card.Add(errorText);
    }

    protected override void Refresh()
    {
        var name = $"{CheatReference.Execute()}";
        Show(name.Split('/') is [var atlas, var sprite] ? Host.Current.Canvas.Sprites.Find(atlas, sprite) : null, name);
    }

    /// <summary>Shows a sprite, or says that there is none of that name.</summary>
    protected void Show(Sprite? sprite, string name)
    {
        image.Sprite = sprite;
        image.Active = sprite != null;
        errorText.Text = $"Image \"{name}\" not found!";
        errorText.Active = sprite == null;
    }
}
