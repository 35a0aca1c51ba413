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

    /// <summary>Of the corner that the counters of an upright screen leave free.</summary>
    private const float CornerWidth = 470;

    /// <summary>So far from there it covers nothing, even of a large vehicle.</summary>
    private const float Depth = 190;

    public Vector3 Middle
    {
        get
        {
            if (PartOfCounters is { } part)
            {
                return new Vector3(part.Low.X + (Room / 2), part.High.Y - FromEdge, 0);
            }

            return IsInCorner
                ? new Vector3(Site.High.X - (CornerWidth / 2), Site.High.Y, 0)
                : new Vector3(Site.Centre.X, Site.High.Y - FromEdge, 0);
        }
    }

    /// <summary>Where the player sees the site, and what he buys there. It covers none of that but with its pictures.</summary>
    public Area FreeSite
    {
        get
        {
            var (low, high) = Site;
            return new Area(low, high - new Vector2(0, IsInCorner || PartOfCounters != null ? 0 : Depth));
        }
    }

    /// <summary>There is little of the site above a window, and all of that is for what he buys.</summary>
    private bool IsInCorner => windows.IsSiteAboveWindow;

    /// <summary>A mission that calls above a window takes only a corner, and is gone when the player has answered.</summary>
    private Area Site => IsInCorner ? FreeCanvas.BesideWindow : windows.FreeSite;

    /// <summary>Beside the counters of a wide screen it is close to the figure.</summary>
    private static Area? PartOfCounters =>
        WideScreen.HasSides && FreeCanvas.BesideCounters is { Size.X: >= Room } part ? part : null;

    /// <summary>Holds its pictures below it.</summary>
    public Basket MakeBasket() => new(IsInCorner ? CornerWidth : Room);
}
