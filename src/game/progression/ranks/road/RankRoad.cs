namespace Shaftwell.Progression;

/// <summary>A tile for each rank, the last one at the top. The player drags himself along, or is taken to a rank.</summary>
internal sealed class RankRoad : ScrollView
{
    /// <summary>
    /// How far down the screen the lower edge of the tile lies that is looked at. The rank before it lies just outside, or the button at the foot
    /// would cover it.
    /// </summary>
    private const float Focus = 0.95f;

    /// <summary>Smaller ways are not worth a journey.</summary>
    private const float LeastWay = 0.01f;

    private readonly List<MapItemView> tiles = [];
    private Animation? focusAnimation;

    /// <summary>Where it stood when it was painted last.</summary>
    public float PaintedAt { get; private set; }

    public void Lay(MapItemView tile)
    {
        tiles.Add(tile);
        Content.Add(tile);
    }

    /// <summary>To be called when all tiles have their places.</summary>
    /// <param name="rank">The player stands there.</param>
    public void Begin(int rank)
    {
        Moved.Add(PaintWhatIsNear);
        SetListFocusByLevel(rank, 0, 0);
        PaintWhatIsNear();
    }

    /// <summary>Tiles of another size lie elsewhere; the player still looks at the same.</summary>
    public void StayAt(float place)
    {
        Scrolled = place;
        PaintWhatIsNear();
    }

    public MapItemView? ItemOf(int rank) => tiles.Find(tile => tile.Level == rank);

    public Animation? SetListFocusByLevel(int elementLevel, double delay, double duration) =>
        ItemOf(elementLevel) is { } tile ? SetListPosition(ReturnScrollPosition(tile), delay, duration) : null;

    private float ReturnScrollPosition(MapItemView tile)
    {
        var rest = Content.ActualSize.Y - ActualSize.Y;
        var foot = (tiles.IndexOf(tile) + 1) * tile.ActualSize.Y;
        return Math.Clamp(1 - ((foot - (ActualSize.Y * Focus)) / rest), 0, 1);
    }

    private Animation? SetListPosition(float target, double delay, double duration)
    {
        focusAnimation?.Stop();

        if (duration == 0)
        {
            Scrolled = target;
            return null;
        }

        var isThere = MathF.Abs(Scrolled - target) < LeastWay;
        return focusAnimation = this.AnimateScrolled(target)
            .After(delay).Over(isThere ? 0 : duration).With(Ease.OutQuart);
    }

    /// <summary>The whole road would be fifty screens of pixels.</summary>
    private void PaintWhatIsNear()
    {
        PaintedAt = Scrolled;
        var height = ActualSize.Y;
        var top = (1 - Scrolled) * (Content.ActualSize.Y - height);

        foreach (var (i, tile) in tiles.Index())
        {
            var tileTop = i * tile.ActualSize.Y;
            tile.IsNear = tileTop < top + (1.5f * height) && tileTop + tile.ActualSize.Y > top - (height / 2);
        }
    }
}
