namespace Shaftwell.Ui;

/// <summary>Knows where all signs are, and finds room beside and above them. It moves none.</summary>
internal static class SignMap
{
    /// <summary>From further above nobody would see what the news is about.</summary>
    private const float HighestRise = 260;

    /// <summary>From further away a sign belongs to something else.</summary>
    private const float Neighbourhood = 320;

    private static readonly PerHost<List<TakesRoom>> Signs = new(static () => []);

    private static readonly PerHost<(Func<Vector2> Place, double End)> Solo =
        new(static () => (static () => default, double.NegativeInfinity));

    /// <summary>Whether the player has anything to read that is gone in a moment.</summary>
    public static bool HasNews => FindAt(FreeCanvas.Whole, [SignRank.News]) != null;

    /// <summary>Whether he looks at a single thing just now.</summary>
    public static bool ShowsOnlyOne => Host.Current.Clock.Time < Solo.Value.End;

    public static void Add(TakesRoom sign) => Signs.Value.Add(sign);

    public static void Remove(TakesRoom sign) => Signs.Value.Remove(sign);

    /// <summary>Lets the player see a thing without the signs of its neighbours.</summary>
    /// <param name="place">Where it is on the canvas.</param>
    /// <param name="seconds">So long.</param>
    public static void ShowAlone(Func<Vector2> place, double seconds) => Solo.Value = (place, Host.Current.Clock.Time + seconds);

    /// <summary>Whether only something else is to be seen just now.</summary>
    public static bool IsAside(Vector2 place) =>
        ShowsOnlyOne && Vector2.Distance(place, Solo.Value.Place()) > Neighbourhood;

    /// <summary>An area, made large enough to hold each plate that it would cut.</summary>
    public static Area WithPlates(Area area) => Signs.Value
        .Where(sign => sign is { Rank: SignRank.Plate } and not GivesWay { IsHidden: true } && sign.Area.Common(area) > 0)
        .Aggregate(area, static (whole, plate) => whole.With(plate.Area));

    /// <summary>Finds a sign of one of some ranks that covers a part of a place.</summary>
    /// <param name="place">There.</param>
    /// <param name="ranks">The ranks.</param>
    /// <param name="beside">It and what belongs to the same thing don't count.</param>
    public static TakesRoom? FindAt(Area place, ReadOnlySpan<SignRank> ranks, TakesRoom? beside = null)
    {
        foreach (var sign in Signs.Value)
        {
            if (ranks.Contains(sign.Rank)
                && (beside == null || sign.SceneObject.Parent != beside.SceneObject.Parent)
                && sign.Area.Common(place) > 0)
            {
                return sign;
            }
        }

        return null;
    }

    /// <summary>
    /// The shortest way from a place to where no sign of some ranks is. There is none from where it is cut off, nor if
    /// there is no room.
    /// </summary>
    /// <param name="place">The place.</param>
    /// <param name="ranks">What it keeps clear of.</param>
    /// <param name="free">What it must not leave.</param>
    public static Vector2? FindWayOut(Area place, ReadOnlySpan<SignRank> ranks, Area free)
    {
        // Rounding must not cut off what stands right at the edge.
        free = free.Grow(1);

        if (place.WayInto(free) != Vector2.Zero)
        {
            return null;
        }

        if (FindAt(place, ranks) == null)
        {
            return Vector2.Zero;
        }

        Vector2? shortest = null;

        foreach (var sign in Signs.Value)
        {
            if (!ranks.Contains(sign.Rank))
            {
                continue;
            }

            foreach (var way in (ReadOnlySpan<Vector2>)
            [
                new(0, sign.Area.High.Y - place.Low.Y),
                new(0, sign.Area.Low.Y - place.High.Y),
                new(sign.Area.Low.X - place.High.X, 0),
                new(sign.Area.High.X - place.Low.X, 0),
            ])
            {
                // Rounding must not let it touch what it has just left.
                var step = way + new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y));
                var end = place.MovedBy(step);

                if ((shortest is not { } found || step.LengthSquared() < found.LengthSquared())
                    && end.WayInto(free) == Vector2.Zero
                    && FindAt(end, ranks) == null)
                {
                    shortest = step;
                }
            }
        }

        return shortest;
    }

    /// <summary>
    /// How far news has to rise to be read. Where there is no room above plates they give way, and at worst it covers a
    /// part of its thing, but earlier news would only make a heap with it. Where a button hangs down from the upper edge, it sinks below that.
    /// </summary>
    /// <param name="news">What looks for room.</param>
    /// <param name="wanted">Where it would stand.</param>
    /// <param name="thing">What it tells of.</param>
    /// <param name="free">Beyond its upper edge it would be cut off.</param>
    public static float FindRise(TakesRoom news, Area wanted, Area thing, Area free)
    {
        return FindGap([SignRank.Plate, SignRank.News, SignRank.Button], thing)
            ?? FindGap([SignRank.News, SignRank.Button], thing)
            ?? FindGap([SignRank.News, SignRank.Button], kept: default)
            ?? (FindAt(wanted, [SignRank.Button]) is { } button ? button.Area.Low.Y - wanted.High.Y - 1 : 0);

        float? FindGap(ReadOnlySpan<SignRank> ranks, Area kept)
        {
            var way = 0f;

            while (FindCovered(wanted.MovedBy(new Vector2(0, way)), ranks, kept) is { } covered)
            {
                way = covered.High.Y - wanted.Low.Y + 1;
            }

            return way > HighestRise || wanted.High.Y + way > free.High.Y ? null : way;
        }

        Area? FindCovered(Area place, ReadOnlySpan<SignRank> ranks, Area kept) =>
            kept.Common(place) > 0 ? kept : FindAt(place, ranks, beside: news)?.Area;
    }
}
