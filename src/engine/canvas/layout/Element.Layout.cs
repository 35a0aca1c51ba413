using System.Numerics;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Where an element lies and how large it is. Changes are gathered and take effect once a frame.</summary>
public partial class Element
{
    private Vector2? pivot;
    private Vector2 offset;
    private Vector2 home;
    private bool isStale;
    private SceneObject? knownParent;

    public Anchor Anchor
    {
        get;
        set => Change(ref field, value);
    } = Anchor.Centre;

    /// <summary>The point of its own box that is placed, and about which it turns. By default its anchor.</summary>
    public Vector2 Pivot
    {
        get => pivot ?? Anchor.Middle;
        set => Change(ref pivot, value);
    }

    /// <summary>How far it is from where its anchor or its stack puts it.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            if (offset != value)
            {
                offset = value;
                TakePlace();
            }
        }
    }

    /// <summary>
    /// Its size. An axis left at 0 takes the size of its content; one that stretches with the parent is this much larger
    /// than that.
    /// </summary>
    public Vector2 Size
    {
        get;
        set => Change(ref field, value);
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>How far a stretching element stays away from the edges of its parent.</summary>
    public Edges Inset
    {
        set
        {
            Size = new Vector2(Anchor.StretchesX ? -value.Width : Size.X, Anchor.StretchesY ? -value.Height : Size.Y);
            var atPivot = new Vector2(
                float.Lerp(value.Left, -value.Right, Pivot.X), float.Lerp(value.Bottom, -value.Top, Pivot.Y));
            Offset = new Vector2(
                Anchor.StretchesX ? atPivot.X : offset.X, Anchor.StretchesY ? atPivot.Y : offset.Y);
        }
    }

    /// <summary>In a stack, its part of the room that the others leave.</summary>
    public float Share
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether a stack or grid puts it into its row; otherwise it holds to its anchor.</summary>
    public bool IsInLayout
    {
        get;
        set
        {
            Change(ref field, value);
            ParentLayoutChanged();
        }
    } = true;

    /// <summary>Its size after the last layout.</summary>
    public Vector2 ActualSize { get; private set; }

    /// <summary>What a stack last found out about its size.</summary>
    internal Vector2 Wanted { get; set; }

    /// <summary>The lower left corner of its box, seen from its pivot.</summary>
    internal Vector2 LowerLeft => -Pivot * ActualSize;

    /// <summary>Whether it places its children itself, so that their sizes matter to its own.</summary>
    protected virtual bool ArrangesChildren => false;

    /// <summary>Lets all that has changed take effect now, not at the end of the frame.</summary>
    public void LayOut() => Host.Current.Canvas.LayOut();

    internal void LayOutAgain()
    {
        if (isStale && IsActive)
        {
            PlaceByAnchor();
        }
    }

    /// <summary>Gives its size: what is decided already stays, the rest follows from the content.</summary>
    internal Vector2 Measure(Vector2 decided, Vector2 room)
    {
        if (decided.X > 0 && decided.Y > 0)
        {
            return decided;
        }

        var content = MeasureContent(
            new Vector2(decided.X > 0 ? decided.X : room.X, decided.Y > 0 ? decided.Y : room.Y));
        return new Vector2(decided.X > 0 ? decided.X : content.X, decided.Y > 0 ? decided.Y : content.Y);
    }

    /// <summary>Gives it its size and the place of its pivot, seen from its parent's.</summary>
    internal void Arrange(Vector2 newSize, Vector2 newHome)
    {
        isStale = false;
        home = newHome;
        TakePlace();

        if (ActualSize != newSize)
        {
            ActualSize = newSize;
            SizeChanged();
        }

        PlaceChildren();
    }

    internal void PlaceByAnchor()
    {
        var box = Parent is Element parent ? parent.ActualSize : Host.Current.Canvas.Size;
        var stretched = (Anchor.High - Anchor.Low) * box + Size;
        var decided = new Vector2(Anchor.StretchesX ? stretched.X : Size.X, Anchor.StretchesY ? stretched.Y : Size.Y);
        Arrange(Measure(decided, box), HomeByAnchor());
    }

    /// <summary>Tells how much room its content takes, if it may decide itself.</summary>
    protected virtual Vector2 MeasureContent(Vector2 room) => Vector2.Zero;

    protected virtual void PlaceChildren()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true } child)
            {
                child.PlaceByAnchor();
            }
        }
    }

    protected virtual void SizeChanged()
    {
    }

    /// <summary>Must be called when its size or that of its content may have changed.</summary>
    protected void LayoutChanged()
    {
        if (isStale || !IsActive)
        {
            return;
        }

        isStale = true;

        if (Parent is not Element parent)
        {
            Host.Current.Canvas.ExpectLayout(this);
        }
        else if (parent.ArrangesChildren && IsInLayout)
        {
            parent.LayoutChanged();
        }
        else if (!parent.isStale)
        {
            Host.Current.Canvas.ExpectLayout(this);
        }
    }

    /// <summary>Must be called when its content may take more room or less. A box of its own stays as it is, whatever is in it.</summary>
    protected void ContentChanged()
    {
        if (Size.X <= 0 || Size.Y <= 0)
        {
            LayoutChanged();
        }
    }

    /// <summary>Sets something that the layout depends on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            LayoutChanged();
        }
    }

    protected override void ActivityChanged()
    {
        isStale = false;
        HasAppeared = false;
        IsIncomplete = false;

        if (IsActive)
        {
            LayoutChanged();
        }
        else
        {
            ParentLayoutChanged();
        }
    }

    protected override void ChildrenChanged()
    {
        if (ArrangesChildren)
        {
            LayoutChanged();
        }
    }

    protected override void PlaceChanged()
    {
        base.PlaceChanged();

        if (knownParent != Parent)
        {
            knownParent = Parent;
            home = HomeByAnchor();
            TakePlace();

            // Its old parent, which was to give it its size, no longer does.
            isStale = false;
            LayoutChanged();
        }

        // Whoever moves it in the world, such as a flight to a counter, moves its offset.
        var place = new Vector2(Position.X, Position.Y);

        if (place != home + offset)
        {
            offset = place - home;
        }
    }

    private Vector2 HomeByAnchor() => Parent is Element parent
        ? parent.LowerLeft + parent.ActualSize * Vector2.Lerp(Anchor.Low, Anchor.High, Pivot)
        : Vector2.Zero;

    private void ParentLayoutChanged()
    {
        if (Parent is Element { ArrangesChildren: true } parent)
        {
            parent.LayoutChanged();
        }
    }

    private void TakePlace() => Position = new Vector3(home + offset, Position.Z);
}
