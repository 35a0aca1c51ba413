namespace Render.World;

/// <summary>Keeps the tiles of the picture, and those that can be drawn anew.</summary>
internal sealed class TileShelf : IDisposable
{
    /// <summary>With more, those that were of no use for longest are given up.</summary>
    public const int Room = 90;

    /// <summary>Levels that a newer tile may be coarser than an old one in whose place it is shown.</summary>
    private const int MostCoarser = 2;

    private readonly Dictionary<TileKey, Tile> tiles = [];
    private readonly List<Tile> spare = [];
    private int frame;

    public void BeginFrame() => frame++;

    /// <summary>The tile of that place, if there is one, which is kept from being given up.</summary>
    public Tile? Use(TileKey key)
    {
        var tile = tiles.GetValueOrDefault(key);
        tile?.LastUse = frame;
        return tile;
    }

    /// <summary>The tile that shows a place as it was last: its own, or a coarser one that was painted later.</summary>
    /// <returns>Also where the tile belongs.</returns>
    public (TileKey Key, Tile? Tile) FindNewest(TileKey place)
    {
        var area = place.AreaOf(Box.Everything);
        (TileKey Key, Tile? Tile) newest = default;
        var newestUntil = -1;

        for (var key = place; key.Level >= 0 && newestUntil < int.MaxValue; key = key.GetParent())
        {
            if (newest.Tile != null && key.Level < place.Level - MostCoarser)
            {
                break;
            }

            if (tiles.GetValueOrDefault(key) is { } tile && tile.RightUntil(area) is var until && until > newestUntil)
            {
                (newest, newestUntil) = ((key, tile), until);
            }
        }

        return newest;
    }

    /// <summary>Puts a tile in its place; one that was there can be drawn anew.</summary>
    public void Keep(TileKey key, Tile tile)
    {
        if (tiles.TryGetValue(key, out var old))
        {
            spare.Add(old);
        }

        tile.LastUse = frame;
        tiles[key] = tile;
    }

    /// <summary>Gives a tile to draw into.</summary>
    public Tile Take()
    {
        if (spare.Count > 0)
        {
            var tile = spare[^1];
            spare.RemoveAt(spare.Count - 1);
            return tile;
        }

        if (tiles.Count >= Room)
        {
            var (key, oldest) = tiles.MinBy(static entry => entry.Value.LastUse);

            if (oldest.LastUse < frame - 1)
            {
                tiles.Remove(key);
                return oldest;
            }
        }

        return new Tile();
    }

    public void GiveBack(Tile? tile)
    {
        if (tile != null)
        {
            spare.Add(tile);
        }
    }

    /// <summary>Notes that a part of the picture is out of date.</summary>
    public void Mark(in Box stale)
    {
        foreach (var (key, tile) in tiles)
        {
            Mark(tile, key, stale);
        }
    }

    /// <summary>Notes the same for one tile, be it on the shelf or not.</summary>
    public void Mark(Tile tile, TileKey key, in Box stale)
    {
        if (stale.Common(key.AreaOf(stale)) is { IsEmpty: false } part)
        {
            tile.Mark(part, frame);
        }
    }

    /// <summary>Notes that a part must not be seen as it is painted now.</summary>
    /// <param name="part">The part.</param>
    /// <param name="onlyStale">Whether tiles that are up to date there stay as they are.</param>
    public void Hurry(in Box part, bool onlyStale = false)
    {
        foreach (var (key, tile) in tiles)
        {
            if (!onlyStale || tile.Stale.Meets(part))
            {
                tile.Urgent.Add(part.Common(key.AreaOf(part)));
            }
        }
    }

    public void ForgetAll()
    {
        spare.AddRange(tiles.Values);
        tiles.Clear();
    }

    public void Dispose()
    {
        ForgetAll();
        spare.ForEach(static tile => tile.Dispose());
    }
}
