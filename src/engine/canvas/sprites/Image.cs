using System.Numerics;

namespace Engine.Canvas;

/// <summary>Shows a sprite. Without a size of its own it is as large as the sprite was drawn.</summary>
public class Image : Graphic
{
    /// <summary>Rings and clocks need no more than this many steps, which are then painted only once.</summary>
    private const int SweepSteps = 72;

    private Sprite? sprite;
    private Sprite? overrideSprite;
    private float sweep = 1;
    private float edge;
    private Edges beyond;

    public Image() => TakesTaps = false;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite != value)
            {
                Set(ref sprite, value);
                LayoutChanged();
            }
        }
    }

    /// <summary>What it shows for a while in place of its own sprite, in the same box.</summary>
    public Sprite? OverrideSprite
    {
        get => overrideSprite;
        set => Set(ref overrideSprite, value);
    }

    /// <summary>How much of it is seen, clockwise from the top, from 0 to 1.</summary>
    public float Sweep
    {
        get => sweep;
        set => Set(ref sweep, value);
    }

    /// <summary>The width of an ink edge around it, for pictures that have none of their own.</summary>
    public float Edge
    {
        get => edge;
        set => Set(ref edge, value);
    }

    /// <summary>How far the drawing reaches beyond its own box, for the few that do.</summary>
    public Edges Beyond
    {
        get => beyond;
        set => Set(ref beyond, value);
    }

    protected override Vector2 MeasureContent(Vector2 room) =>
        sprite == null ? Vector2.Zero : Host.Current.Canvas.Sprites.SizeOf(sprite);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;
        var steps = MathF.Round(Math.Clamp(sweep, 0, 1) * SweepSteps);
        Look = (overrideSprite ?? sprite) is { } shown && steps > 0
            ? new SpriteLook(Host.Current.Canvas.Sprites, shown, steps / SweepSteps, edge, beyond)
            : null;
    }
}
