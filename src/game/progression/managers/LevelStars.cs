using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Progression;

/// <summary>The golden stars that a manager has earned: one for each level, up both sides of his card.</summary>
public sealed class LevelStars : Graphic
{
    private const int Rows = 5;
    private const double FallSeconds = 0.32;

    private readonly float starSize;
    private readonly Image newest;

    /// <param name="size">Of a star.</param>
    public LevelStars(float size)
    {
        starSize = size;
        TakesTaps = false;
        Anchor = Anchor.Fill;
        newest = new Image { Sprite = Icons.Star, Size = new Vector2(size), Active = false };
        Add(newest);
    }

    public int Level
    {
        get;
        set
        {
            field = value;
            Paint(value);
        }
    }

    /// <summary>Lets the last star fall onto its place.</summary>
    public void DropLast()
    {
        Paint(Level - 1);
        newest.StopAnimations();
        newest.Active = true;
        newest.Offset = PlaceOf(Level - 1) * ActualSize;
        newest.AnimateRoll(0).From(-120).Over(FallSeconds);
        newest.AnimateScale(1).From(new Vector3(4)).Over(FallSeconds).With(Ease.InQuad).Then(() =>
        {
            newest.Active = false;
            Paint(Level);
        });
    }

    /// <summary>Seen from the middle, in widths and heights of the card.</summary>
    private static Vector2 PlaceOf(int star) => new(star % 2 == 0 ? -0.5f : 0.5f, (star / 2 + 0.5f) / Rows - 0.5f);

    private void Paint(int count) => Look = new StarsLook(Host.Current.Canvas.Sprites, Math.Min(count, 2 * Rows), starSize);

    private sealed record StarsLook(SpriteBook Sprites, int Count, float Size) : Look
    {
        public override Edges Overflow => Size / 2;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            for (var i = 0; i < Count; i++)
            {
                var place = PlaceOf(i);
                var middle = new SKPoint((0.5f + place.X) * size.Width, (0.5f - place.Y) * size.Height);
                Sprites.Paint(canvas, Icons.Star, SKRect.Create(middle.X - (Size / 2), middle.Y - (Size / 2), Size, Size));
            }
        }
    }
}
