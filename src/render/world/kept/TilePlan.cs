using System.Numerics;

namespace Render.World;

/// <summary>Decides which tile is painted next.</summary>
internal sealed class TilePlan(TileShelf tiles)
{
    /// <summary>The share of a tile that may be out of date as long as nobody sees it.</summary>
    private const float SmallChange = 0.1f;

    /// <summary>How far beyond the view tiles are kept ready, in shares of its size.</summary>
    private const float Margin = 0.3f;

    /// <summary>A few tiles of this level hold the island. They lie under all others, so that nobody sees bare sea.</summary>
    private const int LevelOfIsland = 1;

    /// <summary>The level in which the whole island is kept ready for a player in a hurry.</summary>
    private const int LevelOfWorld = 3;

    /// <summary>Finds what to paint first if a tile in view is not there at all.</summary>
    /// <param name="seen">What is in view, in the outlook of the camera.</param>
    /// <param name="level">How sharp it is shown.</param>
    /// <param name="island">All the land, in the same outlook, unless only the view matters.</param>
    public TileKey? FindMissing(in Box seen, int level, Box? island) =>
        Find(seen, level, onlyMissing: true) is not { } missing ? null
        : island is { } land ? Find(land, LevelOfIsland, onlyMissing: true) ?? missing
        : missing;

    /// <summary>Finds a tile around the view that is missing or out of date.</summary>
    public TileKey? FindNearby(in Box seen, int level, in Box island)
    {
        var margin = new Vector3(seen.Size.X, seen.Size.Y, 0) * Margin;
        var nearby = new Box(seen.Low - margin, seen.High + margin);
        var hasRoom = new TileKeys(nearby, level).Count < TileShelf.Room / 2;
        return Find(island, LevelOfIsland, onlyMissing: true)
            ?? (hasRoom ? Find(nearby, level) ?? Find(island, Math.Min(level, LevelOfWorld)) : null)
            ?? Find(island, LevelOfIsland);
    }

    /// <summary>
    /// Keeps the tiles of the whole island from being given up: whoever looks at something from near soon wants to see all of it again.
    /// </summary>
    public void HoldIsland(in Box island)
    {
        foreach (var level in (ReadOnlySpan<int>)[LevelOfIsland, LevelOfWorld])
        {
            foreach (var key in new TileKeys(island, level))
            {
                tiles.Use(key);
            }
        }
    }

    /// <summary>How much of a tile has changed.</summary>
    public static float ShareOf(Areas stale, TileKey key)
    {
        var size = 0f;

        for (var i = 0; i < stale.Count; i++)
        {
            size += stale[i].Size.X * stale[i].Size.Y;
        }

        return size / (key.Side * key.Side);
    }

    /// <summary>
    /// Finds the tile of a part of the world that needs to be painted most: one that is missing, or else what has been wrong
    /// for longest. Near the middle one looks first.
    /// </summary>
    private TileKey? Find(in Box part, int level, bool onlyMissing = false)
    {
        TileKey? found = null;
        var best = (Since: int.MaxValue, Distance: 0f);
        var middle = new Vector2(part.Middle.X, part.Middle.Y);

        foreach (var key in new TileKeys(part, level))
        {
            var tile = tiles.Use(key);

            if (tile == null || (!onlyMissing && ShareOf(tile.Stale, key) > SmallChange))
            {
                var urgency = (tile?.StaleSince ?? -1, Vector2.Distance(key.Middle, middle));

                if (urgency.CompareTo(best) < 0)
                {
                    (found, best) = (key, urgency);
                }
            }
        }

        return found;
    }
}
