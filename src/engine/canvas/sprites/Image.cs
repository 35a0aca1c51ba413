using System.Numerics;

namespace Engine.Canvas;

/// <summary>Shows a sprite. Without a size of its own it is as large as the sprite was drawn.</summary>
public class Image : Graphic
{
    public Image() => TakesTaps = false;

    public Sprite? Sprite
    {
        get;
        set
        {
            if (field != value)
            {
                Set(ref field, value);
                ContentChanged();
            }
        }
    }

    /// <summary>What it shows for a while in place of its own sprite, in the same box.</summary>
    public Sprite? OverrideSprite
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The width of an ink edge around it, for pictures that have none of their own.</summary>
    public float Edge
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How far the drawing reaches beyond its own box, for the few that do.</summary>
    public Edges Beyond
    {
        get;
        set => Set(ref field, value);
    }

    protected override Vector2 MeasureContent(Vector2 room) =>
        Sprite == null ? Vector2.Zero : Host.Current.Canvas.Sprites.SizeOf(Sprite);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;
        Look = (OverrideSprite ?? Sprite) is { } shown
            ? new SpriteLook(Host.Current.Canvas.Sprites, shown, Edge, Beyond)
            : null;
    }
}
