using System.Numerics;

namespace Engine.Canvas;

/// <summary>An element that is seen: it shows a look over its box.</summary>
public class Graphic : Element
{
    private Look? look;

    /// <summary>Its look, or the same without colours.</summary>
    private Look? wanted;

    /// <summary>That look with its pixels, as soon as they are there.</summary>
    private PaintedLook? next;

    /// <summary>What is seen until then.</summary>
    private PaintedLook? shown;
    private Vector2 shownCorner;
    private Vector2 shownSize;

    public Graphic(string name = "")
        : base(name) => TakesTaps = true;

    /// <summary>
    /// What it shows. A new look appears as soon as it is painted; until then the old one stays. What belongs together
    /// <see cref="Element.ChangesWhole"/>.
    /// </summary>
    public Look? Look
    {
        get => look;
        set
        {
            look = value;
            wanted = IsGrey && value != null ? new GreyLook(value) : value;
        }
    }

    /// <summary>Whether its look is painted, and not an older one is seen.</summary>
    public bool IsPainted => wanted != null && shown?.Painting.Look == wanted;

    /// <summary>Without its colours, for what cannot be had yet.</summary>
    public bool IsGrey
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Look = look;
            }
        }
    }

    /// <summary>Multiplied into the look, and fades it.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Multiplied in as well, for as long as a control shows its state that way.</summary>
    public Colour StateTint { get; set; } = Colour.White;

    public Blend Blend { get; set; }

    internal Colour ShownTint => Tint * StateTint;

    /// <summary>The size of the look, which may be smaller than the box.</summary>
    protected virtual Vector2 LookSize => ActualSize;

    /// <summary>The lower left corner of the look, seen from that of the box.</summary>
    protected virtual Vector2 LookCorner => Vector2.Zero;

    internal override void Draw(QuadList quads)
    {
        if (wanted == null || LookSize.X <= 0 || LookSize.Y <= 0)
        {
            shown = null;
            return;
        }

        var painting = Painting.Of(wanted, LookSize, quads.Scale);

        if (next?.IsOfUseIn(quads.Room) != true || next.Painting != painting)
        {
            next = quads.Room.Get(painting);

            // Equal looks are compared in each frame, which is quickest if they are the same one.
            wanted = next.Painting.Look;
        }

        if (next.IsReady)
        {
            shown = next;
            shownCorner = LookCorner;
            shownSize = LookSize;
        }
        else
        {
            quads.Note(shown != null ? Gap.Old : Gap.Empty);
        }

        if (shown?.IsOfUseIn(quads.Room) == true)
        {
            Show(quads, shown, LowerLeft + shownCorner, shownSize);
        }
    }

    /// <summary>Adds what is painted to the picture of this frame.</summary>
    internal virtual void Show(QuadList quads, PaintedLook look, Vector2 corner, Vector2 size) =>
        quads.Add(this, look, corner, size);
}
