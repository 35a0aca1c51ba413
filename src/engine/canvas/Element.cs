using System.Numerics;
using Engine.Motion;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>
/// A piece of the interface. It holds to a part of its parent's box with an offset and a size of its own, in units of
/// which the screen is 1080 wide. As in the world, y points up.
/// </summary>
public partial class Element : SceneObject, IHoldsAnimations
{
    public Element()
    {
    }

    public Element(string name)
        : base(name)
    {
    }

    /// <summary>Where whatever is put into it belongs: here, unless a widget has an inner part for that.</summary>
    public virtual Element Content => this;

    /// <summary>Fades it and all below it. At 0 it still takes taps.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// Whether nothing of it is seen before all of it has been painted, so that a window does not appear in pieces.
    /// All animations in it wait for that.
    /// </summary>
    public bool AppearsWhole { get; set; }

    /// <summary>
    /// Whether all that is new in it is seen in the same frame: until the last piece is painted, it looks as it did before,
    /// and all animations in it wait. What changes as a whole in it does not hold it up.
    /// </summary>
    public bool ChangesWhole
    {
        get => LastSight != null;
        set => LastSight = value ? LastSight ?? new LastSight() : null;
    }

    /// <summary>Its animations wait for another element that <see cref="AppearsWhole"/>, as a shade does for its window.</summary>
    public Element? AppearsWith { get; set; }

    /// <summary>Nothing below it is seen outside its box.</summary>
    public bool ClipsChildren { get; set; }

    /// <summary>Whether the player can point at it. A touch area needs no picture.</summary>
    public bool TakesTaps { get; set; }

    /// <summary>Taps go through it and all below it, to whatever lies behind.</summary>
    public bool LetsTapsThrough { get; set; }

    /// <summary>How far beyond its box it still takes taps.</summary>
    public Edges TapMargin { get; set; }

    /// <summary>Whether it has been seen since it was last switched on.</summary>
    public bool HasAppeared { get; internal set; }

    /// <summary>Whether a point of the canvas lies in its box, which may be turned and scaled.</summary>
    public bool Covers(Vector2 canvasPoint, Edges margin = default) =>
        FromCanvas(canvasPoint) is { } point
        && point.X >= -margin.Left && point.X <= ActualSize.X + margin.Right
        && point.Y >= -margin.Bottom && point.Y <= ActualSize.Y + margin.Top;

    /// <summary>Whether all of another element lies in its box.</summary>
    public bool Covers(Element other)
    {
        return Sees(other.LowerLeft) && Sees(other.LowerLeft + other.ActualSize);

        // What touches the edge may miss it by a rounding.
        bool Sees(Vector2 corner) => Covers(Vector2.Transform(corner, other.WorldMatrix), new Edges(0.5f, 0.5f));
    }

    /// <summary>Whether it waits for its last pieces to be painted.</summary>
    internal bool IsIncomplete { get; set; }

    /// <summary>How it was seen last, if it changes as a whole.</summary>
    internal LastSight? LastSight { get; private set; }

    bool IHoldsAnimations.HoldsAnimations =>
        IsIncomplete || AppearsWith is { IsIncomplete: true } || Parent is IHoldsAnimations { HoldsAnimations: true };

    /// <summary>A point of the canvas as seen from the lower left corner of its box. A box that has shrunk to nothing sees none.</summary>
    internal Vector2? FromCanvas(Vector2 canvasPoint) => Matrix4x4.Invert(WorldMatrix, out var inverse)
        ? Vector2.Transform(canvasPoint, inverse) - LowerLeft
        : null;

    /// <summary>Adds what is seen of it to the picture of this frame.</summary>
    internal virtual void Draw(QuadList quads)
    {
    }

    /// <summary>Finds what answers a tap there: as a rule the front-most element at or below this one that takes taps.</summary>
    internal virtual SceneObject? FindTapped(Vector2 canvasPoint)
    {
        if (LetsTapsThrough || (ClipsChildren && !Covers(canvasPoint)))
        {
            return null;
        }

        for (var i = Children.Count - 1; i >= 0; i--)
        {
            if (Children[i] is Element { Active: true } child and not CanvasLayer
                && child.FindTapped(canvasPoint) is { } found)
            {
                return found;
            }
        }

        return TakesTaps && Covers(canvasPoint, TapMargin) ? WhoAnswers(canvasPoint) : null;
    }

    /// <summary>Tells who answers a tap on it, if it lies before something that shall.</summary>
    protected virtual SceneObject? WhoAnswers(Vector2 canvasPoint) => this;
}
