using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>Where the <see cref="IncomeSum"/> stands, and what it leaves free of the site.</summary>
/// <param name="windows">Know what they leave free.</param>
internal readonly struct IncomeSumPlace(IMiningWindowService windows)
{
    /// <summary>From the edge of what is seen of the site to the middle of the sign.</summary>
    private const float FromEdge = 70;

    /// <summary>How wide its pictures may get below it.</summary>
    private const float Room = 700;

    /// <summary>And beside it, up to the cross of the window on which both stand.</summary>
    private const float RoomBeside = 390;

    /// <summary>From the left edge of the site to the middle of the sign there: so they have that room.</summary>
    private const float FromSide = 265;

    /// <summary>Of the sign, with a large sum.</summary>
    private const float Width = 460;

    /// <summary>So far from there it covers nothing, even of a large vehicle.</summary>
    private const float Depth = 190;

    /// <summary>The same with its pictures beside it.</summary>
    private const float LineDepth = 130;

    /// <summary>
    /// Whether it stands upon a window: there is little of the site above one, and all of that is for what he buys. Elsewhere it hangs from
    /// the upper edge.
    /// </summary>
    public bool IsOnWindow => windows.IsSiteAboveWindow;

    public Vector3 Middle
    {
        get
        {
            if (PartOfCounters is { } part)
            {
                return new Vector3(part.Low.X + (Room / 2), part.High.Y - FromEdge, 0);
            }

            var site = windows.FreeSite;
            return IsOnWindow
                ? new Vector3(FreeCanvas.Whole.Low.X + FromSide, site.Low.Y + FromEdge, 0)
                : new Vector3(site.Centre.X, site.High.Y - FromEdge, 0);
        }
    }

    /// <summary>
    /// Where the player sees the site, and what he buys there, and it covers none of that but with its pictures. Upon a window it leaves
    /// a wide part above it, and a high one on its right.
    /// </summary>
    public Area[] FreeSites
    {
        get
        {
            var (low, high) = windows.FreeSite;
            return IsOnWindow
                ?
                [
                    new Area(low + new Vector2(0, LineDepth), high),
                    new Area(low with { X = MathF.Max(low.X, Middle.X + (Width / 2)) }, high),
                ]
                : [new Area(low, high - new Vector2(0, LiesOverSite ? Depth : 0))];
        }
    }

    public bool LiesOverSite => windows.FreeSite.Covers(new Vector2(Middle.X, Middle.Y));

    /// <summary>Beside the counters of a wide screen it is close to the figure.</summary>
    private static Area? PartOfCounters =>
        WideScreen.HasSides && FreeCanvas.BesideCounters is { Size.X: >= Room } part ? part : null;

    public Basket MakeBasket() => IsOnWindow ? new Basket(Anchor.Right, RoomBeside) : new Basket(Anchor.Bottom, Room);
}
