namespace Shaftwell.Ui;

/// <summary>Finds room for news over the site: as a whole, and beside what it tells of.</summary>
public sealed class NewsRoom() : TakesRoom(SignRank.News)
{
    /// <summary>How much of a thing, below or above the place of its sign, has to stay in sight.</summary>
    private const float ThingSize = 100;

    /// <summary>So long the view may still be on its way.</summary>
    public double SecondsToArrive { get; set; } = 0.3;

    /// <summary>Whether the sign stands below what it tells of.</summary>
    public bool IsBelow { get; init; }

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    private Area Thing => Area.Around(PinPlace + new Vector2(0, IsBelow ? ThingSize : -ThingSize), new Vector2(ThingSize));

    private bool IsSeen =>
        Thing.Common(WindowService.FreeSite) > 0
        && SignMap.FindAt(Area.Around(Area.Of(Sign).Centre, Vector2.One), [SignRank.Button]) == null;

    /// <summary>
    /// Keeps the sign where all of it can be read. It is gone as soon as its thing has left the view, or the middle of
    /// it is behind a button. Where its thing is, only the end of each frame tells.
    /// </summary>
    /// <param name="offset">Where it would stand, seen from its pin.</param>
    public IEnumerator<Wait> Keep(Vector2 offset)
    {
        var (place, wasSeen, end) = (offset, false, Host.Current.Clock.Time + SecondsToArrive);

        while (IsSeen || !wasSeen)
        {
            wasSeen |= IsSeen;
            yield return Wait.EndOfFrame;

            // A mission that has just been done calls the player from a place that was free.
            if (Host.Current.Clock.Time < end || SignMap.FindAt(Area, [SignRank.Button]) != null)
            {
                place = offset + Find(offset, WindowService.FreeSite);
            }

            // What it tells of may drive on.
            Sign.Offset = place + FindWayInside(place, WindowService.FreeSite);
        }

        Pin.Destroy();
    }

    /// <summary>
    /// How far it has to move, from where it would stand, so that nothing cuts it off, and its thing is seen and plates
    /// and earlier news can be read. Where that is too far up, they give way to it.
    /// </summary>
    private Vector2 Find(Vector2 offset, Area free)
    {
        var inside = FindWayInside(offset, free);
        return inside + new Vector2(0, SignMap.FindRise(this, AreaAt(offset + inside), Thing, free));
    }

    /// <summary>
    /// How far it has to move for nothing to cut it off. Long words rather cover the end of a button. What lies quite
    /// out of sight remains there.
    /// </summary>
    private Vector2 FindWayInside(Vector2 offset, Area free)
    {
        var area = AreaAt(offset);
        var way = area.WayInto(free);
        return area.Common(FreeCanvas.Whole) > 0 ? way + area.MovedBy(way).WayInto(FreeCanvas.Whole) : Vector2.Zero;
    }

    private Area AreaAt(Vector2 offset)
    {
        Sign.LayOut();
        var corner = PinPlace + offset - (Sign.Pivot * Sign.ActualSize);
        return WithMargin(new Area(corner, corner + Sign.ActualSize));
    }
}
