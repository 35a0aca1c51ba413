using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>
/// Keeps a sign over the site from hiding others: arrows move aside for plates, both for buttons, and what is in the way of
/// news fades until that has been read. Arrows and plates are seen as a whole or not at all. It belongs to what a
/// <see cref="WorldPin"/> holds, or to a button. News looks for its place itself, with a <see cref="NewsRoom"/>.
/// </summary>
public class GivesWay(SignRank rank) : Component, IUpdate
{
    private const double FadeSeconds = 0.15;

    /// <summary>How quickly a sign moves aside: it has gone most of its way after a tenth of a second.</summary>
    private const float Haste = 14;

    /// <summary>News that has faded so far has been read.</summary>
    private const float Readable = 0.6f;

    private Vector2 aside;

    /// <summary>How much more room it needs than its box.</summary>
    public Edges Margin { get; init; }

    /// <summary>What it must not leave, if it always has to be seen.</summary>
    public Area? StaysIn { get; set; }

    /// <summary>How far it stands from its thing for that.</summary>
    public Vector2 WayFromThing { get; private set; }

    internal SignRank Rank => rank;

    /// <summary>The room that it takes from others.</summary>
    internal Area Area { get; private set; }

    internal bool IsHidden { get; private set; }

    private protected static Area Screen => Area.Around(Vector2.Zero, Host.Current.Canvas.Size);

    private protected Element Sign => (Element)SceneObject;

    private protected WorldPin Pin => (WorldPin)SceneObject.Parent!;

    /// <summary>Where its thing is.</summary>
    private protected Vector2 PinPlace => new Vector2(Pin.WorldPosition.X, Pin.WorldPosition.Y) - Pin.Shift;

    private static Area SeenSite => FreeCanvas.WithSeenEdges(FreeCanvas.BetweenBars);

    public void Update()
    {
        var box = WithMargin(Area.Of(Sign));

        switch (rank)
        {
            case SignRank.Arrow:
                // It counts where it would stand, however it hops and whatever it has made way for.
                var home = box.MovedBy(-Pin.Shift - Sign.Offset);
                WayFromThing = StaysIn is { } seen ? home.WayInto(seen) : Vector2.Zero;
                Area = home.MovedBy(WayFromThing);
                MakeWay(Area, [SignRank.Plate, SignRank.Button]);
                Pin.Shift += WayFromThing;
                break;
            case SignRank.Plate:
                Area = box;

                // One that belongs to nothing in the world stands still.
                if (SceneObject.Parent is WorldPin)
                {
                    MakeWay(box.MovedBy(-Pin.Shift), [SignRank.Button]);
                }

                break;
            case SignRank.News:
                Area = Sign.Alpha < Readable ? default : box;
                break;
            case SignRank.Button:
                Area = WithEdge(box);
                break;
        }
    }

    protected override void SwitchedOn() => SignMap.Add(this);

    protected override void SwitchedOff()
    {
        SignMap.Remove(this);
        Area = default;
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

    private protected Area WithMargin(Area box) => new(
        box.Low - new Vector2(Margin.Left, Margin.Bottom), box.High + new Vector2(Margin.Right, Margin.Top));

    /// <summary>
    /// Moves aside for what stays, and away from the edge of the screen. Where that is not enough it fades, as it does for news,
    /// which is gone in a moment.
    /// </summary>
    /// <param name="home">Where it stands if nothing is in its way.</param>
    /// <param name="ranks">What stays.</param>
    private void MakeWay(Area home, ReadOnlySpan<SignRank> ranks)
    {
        var way = StaysIn == null && SeenSite.Covers(PinPlace) ? home.WayInto(SeenSite) : Vector2.Zero;
        way += SignMap.FindWayOut(home.MovedBy(way), ranks);
        var isCut = home.MovedBy(way).WayInto(SeenSite) != Vector2.Zero;

        // What always has to be seen is large, and would lead the player on before he has read what he has just got.
        var news = SignMap.FindAt(StaysIn == null ? Area : Screen, [SignRank.News]);

        if (IsHidden != (isCut || news != null))
        {
            IsHidden = !IsHidden;
            Pin.AnimateAlpha(IsHidden ? 0 : 1).Over(FadeSeconds);
        }

        Pin.Shift = aside += (way - aside) * (1 - MathF.Exp(-Haste * Host.Current.Clock.Delta));
    }
}
