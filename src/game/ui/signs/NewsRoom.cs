using System.Numerics;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>Finds room for news over the site: as a whole, and beside what it tells of.</summary>
public sealed class NewsRoom() : GivesWay(SignRank.News), ILateUpdate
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
        return inside + new Vector2(0, SignMap.FindRise(this, AreaAt(offset + inside), thing, free.High.Y));
    }

    /// <summary>
    /// How far it has to move for nothing to cut it off. Out of sight remains what tells of something out of sight, unless it
    /// always has to be seen.
    /// </summary>
    /// <inheritdoc cref="Find"/>
    public Vector2 FindWayInside(Vector2 offset, Area free) =>
        StaysIn != null || Screen.Covers(PinPlace) ? AreaAt(offset).WayInto(free) : Vector2.Zero;

    /// <summary>Its thing may have driven away in this very frame, or the sign have grown.</summary>
    public void LateUpdate()
    {
        if (StaysIn is { } free)
        {
            var way = WithMargin(Area.Of(Sign)).MovedBy(-Pin.Shift).WayInto(free);
            Pin.WorldPosition += new Vector3(way - Pin.Shift, 0);
            Pin.Shift = way;
        }
    }

    private Area AreaAt(Vector2 offset)
    {
        Sign.LayOut();
        var corner = PinPlace + offset - (Sign.Pivot * Sign.ActualSize);
        return WithMargin(new Area(corner, corner + Sign.ActualSize));
    }
}
