namespace Shaftwell.Ui;

/// <summary>
/// Keeps a sign over the site from hiding others: arrows move aside for plates and buttons, plates for rings, and
/// what is in the way of news fades until that has been read. Each is seen as a whole or not at all. It belongs to what
/// a <see cref="WorldPin"/> holds. News looks for its place itself, with a <see cref="NewsRoom"/>.
/// </summary>
public sealed class GivesWay(SignRank rank) : TakesRoom(rank)
{
    private const double FadeSeconds = 0.15;

    private const float Haste = 14;

    /// <summary>From further away nobody would know what it belongs to.</summary>
    private const float Farthest = 240;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>Whether it has nothing to say just now.</summary>
    public bool IsNeedless { get; set; }

    /// <summary>Whether it lies before its thing, and so is not seen while the player looks at a single one.</summary>
    public bool IsBeforeThing { get; init; }

    /// <summary>Whether there is no room for it where the player sees the site.</summary>
    public bool IsCut { get; private set; }

    internal bool IsHidden { get; private set; }

    /// <summary>
    /// The next place of a sign that moves aside: it has gone most of its way after a tenth of a second.
    /// </summary>
    internal static Vector2 Approach(Vector2 goal, Vector2 place) =>
        Vector2.Lerp(goal, place, MathF.Exp(-Haste * Host.Current.Clock.Delta));

    private protected override Area FindRoom(Area box) => Rank switch
    {
        // In a picture that only shows the sign it belongs to nothing.
        _ when SceneObject.Parent is not WorldPin => box,

        // It counts where it stands, however it hops.
        SignRank.Arrow => MakeWay(box.MovedBy(-Pin.Shift - Sign.Offset), [SignRank.Plate, SignRank.Button]),
        SignRank.Plate => MakeWay(box.MovedBy(-Pin.Shift), [SignRank.Ring, SignRank.Button]),
        _ => Stay(box),
    };

    /// <summary>
    /// Moves aside for what stays, and away from the edge of the site. Where that is not enough it fades, as it does
    /// for news, which is gone in a moment.
    /// </summary>
    /// <param name="home">Where it stands if nothing is in its way.</param>
    /// <param name="ranks">What stays.</param>
    /// <returns>Where it stands now.</returns>
    private Area MakeWay(Area home, ReadOnlySpan<SignRank> ranks)
    {
        var way = FindWay(home, ranks);
        IsCut = way == null;

        if (way is { } goal)
        {
            Pin.Shift = Approach(goal, Pin.Shift);
        }

        var place = home.MovedBy(Pin.Shift);
        Hide(IsCut || IsNeedless || SignMap.IsAside(PinPlace) || (IsBeforeThing && SignMap.ShowsOnlyOne)
            || SignMap.FindAt(place, [SignRank.News]) != null);
        return IsCut || IsNeedless ? default : place;
    }

    /// <summary>
    /// It belongs to its place alone, so it never moves. Where anything would cut it off, it is not seen, nor while it would lie before the
    /// single thing that the player looks at.
    /// </summary>
    private Area Stay(Area home)
    {
        IsCut = home.WayInto(WindowService.SeenSite) != Vector2.Zero;
        Hide(IsCut || SignMap.ShowsOnlyOne || SignMap.FindAt(home, [SignRank.News, SignRank.Button]) != null);
        return home;
    }

    private void Hide(bool isHidden)
    {
        if (IsHidden != isHidden)
        {
            IsHidden = Sign.LetsTapsThrough = isHidden;

            // Half of it would still be seen while it faded.
            Pin.AnimateAlpha(IsHidden ? 0 : 1).Over(IsHidden && IsCut ? 0 : FadeSeconds);
        }
    }

    private Vector2? FindWay(Area home, ReadOnlySpan<SignRank> ranks)
    {
        // Beside the counters it would look like one of them, and beside a button like a part of that.
        if (Rank == SignRank.Plate && (home.High.Y > FreeCanvas.BetweenBars.High.Y || SignMap.FindAt(home, [SignRank.Button]) != null))
        {
            return null;
        }

        var free = WindowService.SeenSite;
        var inside = free.Covers(PinPlace) ? home.WayInto(free) : Vector2.Zero;

        // Plates of one store stand above each other, and would meet if they left their heights.
        if (Rank == SignRank.Plate)
        {
            inside.Y = 0;
            free = free.Beside(home);
        }

        var way = inside + SignMap.FindWayOut(home.MovedBy(inside), ranks, free);
        return way?.Length() < Farthest ? way : null;
    }
}
