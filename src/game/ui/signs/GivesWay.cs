using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>
/// Keeps signs over the site from hiding each other: news looks for a free place above plates, arrows move aside for them,
/// and what is in the way all the same fades until the news has been read. Plates move aside for buttons. It belongs to what a
/// <see cref="WorldPin"/> holds, or to a button.
/// </summary>
public sealed class GivesWay(SignRank rank) : Component, IUpdate
{
    private const double FadeSeconds = 0.15;

    /// <summary>How quickly a sign moves aside: it has gone most of its way after a tenth of a second.</summary>
    private const float Haste = 14;

    private static readonly PerHost<List<GivesWay>> All = new(static () => []);

    /// <summary>News that has faded so far has been read.</summary>
    private const float Readable = 0.6f;

    /// <summary>From further above nobody would see what the news is about.</summary>
    private const float HighestRise = 260;

    private Area area;
    private Vector2 aside;
    private bool isHidden;

    /// <summary>How much more room it needs than its box.</summary>
    public Edges Margin { get; init; }

    /// <summary>What it must not leave, if it always has to be seen.</summary>
    public Area? StaysIn { get; set; }

    /// <summary>How far it stands from its thing for that.</summary>
    public Vector2 WayFromThing { get; private set; }

    private SignRank Rank => rank;

    private Element Sign => (Element)SceneObject;

    private WorldPin Pin => (WorldPin)SceneObject.Parent!;

    private Vector2 PinPlace => new(Pin.WorldPosition.X, Pin.WorldPosition.Y);

    private static Area Screen => Area.Around(Vector2.Zero, Host.Current.Canvas.Size);

    /// <summary>An area, made large enough to hold each plate that it would cut.</summary>
    public static Area WithPlates(Area area) => All.Value
        .Where(sign => sign.Rank == SignRank.Plate && !sign.isHidden && sign.area.Common(area) > 0)
        .Aggregate(area, static (whole, plate) => whole.With(plate.area));

    /// <summary>
    /// How far news has to move, from where it would stand, so that nothing cuts it off and plates and earlier news can be
    /// read. Where that is too far up, they give way to it.
    /// </summary>
    /// <param name="offset">Where it would stand, seen from its pin.</param>
    /// <param name="free">Where the player sees the site.</param>
    public Vector2 FindRoom(Vector2 offset, Area free)
    {
        var inside = FindWayInside(offset, free);
        return inside + new Vector2(0, Rise(AreaAt(offset + inside), free.High.Y));
    }

    /// <summary>How far it has to move for nothing to cut it off. Out of sight remains what tells of something out of sight.</summary>
    /// <inheritdoc cref="FindRoom"/>
    public Vector2 FindWayInside(Vector2 offset, Area free) =>
        Screen.Covers(PinPlace) ? AreaAt(offset).WayInto(free) : Vector2.Zero;

    public void Update()
    {
        area = Rank == SignRank.News && Sign.Alpha < Readable ? default : Measure();

        switch (Rank)
        {
            case SignRank.Arrow:
                WayFromThing = StaysIn is { } seen ? area.WayInto(seen) : Vector2.Zero;
                area = area.MovedBy(WayFromThing);
                Hide(MeetsNews());
                MoveAside(WayOut(area));
                Pin.Shift += WayFromThing;
                break;

            // One that belongs to nothing in the world stands still.
            case SignRank.Plate when SceneObject.Parent is WorldPin:
                Hide(MeetsNews());
                MoveAside(WayOut(area.MovedBy(-Pin.Shift)));
                break;
        }
    }

    protected override void SwitchedOn() => All.Value.Add(this);

    protected override void SwitchedOff()
    {
        All.Value.Remove(this);
        area = default;
    }

    /// <summary>News is gone in a moment, so nothing moves for it.</summary>
    private bool MovesFor(GivesWay other) => other.Rank > Rank && other.Rank != SignRank.News;

    private bool MeetsNews()
    {
        foreach (var other in All.Value)
        {
            if (other.Rank == SignRank.News && other.area.Common(area) > 0)
            {
                return true;
            }
        }

        return false;
    }

    private bool IsFree(Area place)
    {
        foreach (var other in All.Value)
        {
            if (MovesFor(other) && other.area.Common(place) > 0)
            {
                return false;
            }
        }

        return true;
    }

    private Area AreaAt(Vector2 offset)
    {
        Sign.LayOut();
        var corner = PinPlace + offset - (Sign.Pivot * Sign.ActualSize);
        return WithMargin(new Area(corner, corner + Sign.ActualSize));
    }

    /// <summary>Where there is no room above plates they give way, but earlier news would only make a heap with it.</summary>
    private float Rise(Area wanted, float highest) =>
        FindGap(wanted, highest, isAbove: true, SignRank.Plate)
        ?? FindGap(wanted, highest, isAbove: true, SignRank.News)
        ?? FindGap(wanted, highest, isAbove: false, SignRank.News)
        ?? 0;

    /// <summary>How far it has to rise or sink to leave all signs from a rank on free, if it can.</summary>
    private float? FindGap(Area wanted, float highest, bool isAbove, SignRank lowest)
    {
        var way = 0f;

        while (All.Value.Find(other => other != this && other.Rank >= lowest
            && other.area.Common(wanted.MovedBy(new Vector2(0, way))) > 0) is { area: var covered })
        {
            // Rounding must not let it touch what it has just left.
            way = isAbove ? covered.High.Y - wanted.Low.Y + 1 : covered.Low.Y - wanted.High.Y - 1;
        }

        return way > HighestRise || wanted.High.Y + way > highest ? null : way;
    }

    private Area Measure()
    {
        var box = WithMargin(Area.Of(Sign));
        return Rank switch
        {
            // It counts where it would stand, however it hops and whatever it has made way for.
            SignRank.Arrow => box.MovedBy(-Pin.Shift - Sign.Offset),
            SignRank.Button => WithEdge(box),
            _ => box,
        };
    }

    /// <summary>
    /// A button reaches as far beyond the edge of the screen as into it. So signs leave it towards the side on which their
    /// things are.
    /// </summary>
    private static Area WithEdge(Area button)
    {
        var edge = button.Centre.X < 0 ? Screen.Low.X : Screen.High.X;
        var beyond = (2 * edge) - (button.Centre.X < 0 ? button.High.X : button.Low.X);
        return button.With(new Area(button.Low with { X = beyond }, button.High with { X = beyond }));
    }

    private Area WithMargin(Area box) => new(
        box.Low - new Vector2(Margin.Left, Margin.Bottom), box.High + new Vector2(Margin.Right, Margin.Top));

    private void Hide(bool value)
    {
        if (isHidden != value)
        {
            isHidden = value;
            Pin.AnimateAlpha(value ? 0 : 1).Over(FadeSeconds);
        }
    }

    private void MoveAside(Vector2 way) =>
        Pin.Shift = aside += (way - aside) * (1 - MathF.Exp(-Haste * Host.Current.Clock.Delta));

    /// <summary>The shortest way up or aside to where it covers nothing that matters more.</summary>
    /// <param name="place">Where the sign would stand.</param>
    private Vector2 WayOut(Area place)
    {
        if (IsFree(place))
        {
            return Vector2.Zero;
        }

        var shortest = new Vector2(float.MaxValue);

        foreach (var other in All.Value)
        {
            if (MovesFor(other))
            {
                Try(new Vector2(0, other.area.High.Y - place.Low.Y));
                Try(new Vector2(other.area.Low.X - place.High.X, 0));
                Try(new Vector2(other.area.High.X - place.Low.X, 0));
            }
        }

        return shortest;

        void Try(Vector2 way)
        {
            // Rounding must not let it touch what it has just left.
            var step = way + new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y));

            if (step.LengthSquared() < shortest.LengthSquared() && IsFree(place.MovedBy(step)))
            {
                shortest = step;
            }
        }
    }
}
