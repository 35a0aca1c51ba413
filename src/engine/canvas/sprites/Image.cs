using System.Numerics;

namespace Engine.Canvas;

/// <summary>Shows a sprite. Without a size of its own it is as large as the sprite was drawn.</summary>
public class Image : Graphic
{
    /// <summary>Rings and clocks need no more than this many steps, which are then painted only once.</summary>
    private const int SweepSteps = 72;

    private Sprite? sprite;
    private bool isGrey;
    private float sweep = 1;
    private Edges beyond;

    public Image() => TakesTaps = false;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite != value)
            {
                sprite = value;
                Refresh();
                LayoutChanged();
            }
        }
    }

    /// <summary>Without its colours, for what cannot be had yet.</summary>
    public bool IsGrey
    {
        get => isGrey;
        set
        {
            if (isGrey != value)
            {
                isGrey = value;
                Refresh();
            }
        }
    }

    /// <summary>How much of it is seen, clockwise from the top, from 0 to 1.</summary>
    public float Sweep
    {
        get => sweep;
        set
        {
            if (sweep != value)
            {
                sweep = value;
                Refresh();
            }
        }
    }

    /// <summary>How far the drawing reaches beyond its own box, for the few that do.</summary>
    public Edges Beyond
    {
        get => beyond;
        set
        {
            if (beyond != value)
            {
                beyond = value;
                Refresh();
            }
        }
    }

    protected override Vector2 MeasureContent(Vector2 room) =>
        sprite == null ? Vector2.Zero : Host.Current.Canvas.Sprites.SizeOf(sprite);

    private void Refresh()
    {
        var steps = MathF.Round(Math.Clamp(sweep, 0, 1) * SweepSteps);
        Look = sprite == null || steps == 0
            ? null
            : new SpriteLook(Host.Current.Canvas.Sprites, sprite, isGrey, steps / SweepSteps, beyond);
    }
}
