namespace Shaftwell.Ui;

/// <summary>Finds room for news over the site: as a whole, and beside what it tells of.</summary>
public sealed class NewsRoom() : GivesWay(SignRank.News)
{
    /// <summary>How much of a thing, below the place of its sign, has to stay in sight.</summary>
    private const float ThingSize = 100;

    /// <summary>
    /// How far it has to move, from where it would stand, so that nothing cuts it off, and its thing is seen and plates and
    /// earlier news can be read. Where that is too far up, they give way to it.
    /// </summary>
    /// <param name="offset">Where it would stand, seen from its pin.</param>
    /// <param name="free">Where the player sees the site.</param>
    public Vector2 Find(Vector2 offset, Area free)
    {
        var inside = FindWayInside(offset, free);
        var thing = Area.Around(PinPlace - new Vector2(0, ThingSize), new Vector2(ThingSize));
        return inside + new Vector2(0, SignMap.FindRise(this, AreaAt(offset + inside), thing, free));
    }

    /// <summary>How far it has to move for nothing to cut it off. What lies quite out of sight remains there.</summary>
    public Vector2 FindWayInside(Vector2 offset, Area free) =>
        AreaAt(offset) is var area && area.Common(FreeCanvas.Whole) > 0 ? area.WayInto(free) : Vector2.Zero;

    /// <summary>Whether it would cover no other news there.</summary>
    public bool IsFree(Vector2 offset) => SignMap.FindAt(AreaAt(offset), [SignRank.News], except: this) == null;

    private Area AreaAt(Vector2 offset)
    {
        Sign.LayOut();
        var corner = PinPlace + offset - (Sign.Pivot * Sign.ActualSize);
        return WithMargin(new Area(corner, corner + Sign.ActualSize));
    }
}
