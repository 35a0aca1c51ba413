/*
 * Paints a sprite standing at the foot of a rounded tile. Setting the sprite or the tone builds a
 * new look through Refresh, and without a sprite there is no look at all.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Somebody's face on a tile in the colour of his rarity.</summary>
public sealed class Portrait : Graphic
{
    public Portrait()
    {
        Size = new(118);
    }

    public Sprite? Who
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = Tones.Blue;

    private void Refresh() => Look = Who == null ? null : new PortraitLook(Host.Current.Canvas.Sprites, Who, Tone);

    private sealed record PortraitLook(SpriteBook Sprites, Sprite Who, Tone Tone) : Look
    {
        public override Edges Overflow => 5;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = SKRect.Create(size);
            var tile = Boxes.Tile(Tone, MathF.Min(40, size.Width * 0.19f)) with { Edge = 5 };
            tile.Paint(canvas, size);
            canvas.Inside(box, tile.Radius);
            // At 118 by 118 the side is 118 and the picture starts 1.77 below the top; as much
            // hangs out below, where the clip cuts it.
            var side = MathF.Max(size.Width, size.Height * 0.96f);
            Sprites.Paint(canvas, Who, SKRect.Create(box.MidX - side / 2, box.Bottom - side * 0.985f, side, side));
            canvas.Restore();
            // Comes after the face, which would otherwise cover the rim.
            canvas.Rim(box, tile.Radius, tile.RimWidth, tile.Rim);
        }
    }
}
