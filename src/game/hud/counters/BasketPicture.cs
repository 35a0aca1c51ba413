using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>A thing that the player has bought, and how many times.</summary>
internal sealed class BasketPicture : Image
{
    private readonly Label count = new()
    {
        Style = Letters.Caption with { Size = 40 }, Anchor = Anchor.TopRight, Offset = new Vector2(4, 12),
    };

    public BasketPicture(Sprite thing)
    {
        Sprite = thing;
        Add(count);
    }

    public int Count
    {
        get;
        set
        {
            field = value;
            count.Text = value > 1 ? $"×{value}" : "";
        }
    }
}
