namespace Shaftwell.Ui;

/// <summary>A picture that stands with its foot on its place. Its height follows from its width.</summary>
public sealed class StandingPicture : Image
{
    /// <param name="sprite">What it shows.</param>
    /// <param name="width">How wide it is.</param>
    public StandingPicture(Sprite sprite, float width)
    {
        var drawn = Host.Current.Canvas.Sprites.SizeOf(sprite);
        Sprite = sprite;
        Size = drawn * (width / drawn.X);
        Pivot = new Vector2(0.5f, 0);
    }

    /// <param name="name">One of the large pictures.</param>
    /// <param name="width">How wide it is.</param>
    public StandingPicture(string name, float width)
        : this(new Sprite("pictures", name), width)
    {
    }
}
