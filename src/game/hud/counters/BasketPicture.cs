using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>A thing that the player has bought, and how many times.</summary>
internal sealed class BasketPicture : Element
{
    public const double FlightSeconds = 0.4;

    private readonly Image image;

    private readonly Label count = new()
    {
        Style = Letters.Caption with { Size = 40 }, Anchor = Anchor.TopRight, Offset = new Vector2(4, 12),
    };

    public BasketPicture(Sprite thing)
    {
        Thing = thing;
        Size = new Vector2(96);
        Add(image = new Image { Sprite = thing, Size = Size });
        image.Add(count);
    }

    public Sprite Thing { get; }

    public int Count
    {
        get;
        set
        {
            field = value;
            count.Text = value > 1 ? $"×{value}" : "";
        }
    }

    /// <summary>Its place is kept free for it.</summary>
    /// <param name="start">A point of the canvas.</param>
    public void FlyFrom(Vector2 start)
    {
        image.WorldPosition = new Vector3(start, 0);
        image.AnimateOffset(Vector2.Zero).Over(FlightSeconds).With(Ease.InOutQuad);
        image.AnimateScale(1).From(new Vector3(1.5f)).Over(FlightSeconds).With(Ease.InQuad);
    }
}
