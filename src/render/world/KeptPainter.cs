using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>
/// For machines without a graphics card. With a fixed angle and no perspective the standing world is a picture: it is
/// drawn once, in tiles, with its depth, and only what moves is drawn in front of it each frame. Tiles are renewed a few
/// triangles at a time; until then their place shows the coarser ones.
/// </summary>
internal sealed class KeptPainter(StandingWorld world, Daylight light, FrameBlock block) : WorldPainter
{
    /// <summary>Triangles that may be drawn into tiles in a frame.</summary>
    private const int Budget = 4000;

    /// <summary>Pixels of a tile for each pixel of the screen: enough for smooth edges.</summary>
    private const float Sharpness = 1.3f;

    /// <summary>Shadows reach beyond what throws them.</summary>
    private const float ReachOfShadows = 14;

    private const int MostTiles = 90;

    private readonly Shader paint = WorldShader.Make("world", "world", "QUICK", "KEPT");
    private readonly Shader paintMovers = WorldShader.Make("world", "world", "QUICK");
    private readonly TileShader show = new();
    private readonly Dictionary<TileKey, Tile> tiles = [];
    private readonly List<Tile> spare = [];
    private readonly CellQueue queue = new();
    private (TileKey Key, Tile Tile)? underWay;
    private Outlook outlook;
    private int frame;

    public override void Change(in Box changed)
    {
        var area = outlook.Of(changed.Wider(ReachOfShadows));

        foreach (var (key, tile) in tiles)
        {
            tile.IsStale |= area.Overlaps(key.ViewFrom(new View(outlook, area)).Box);
        }

        StopDrawing();
    }

    public override void Renew(in View view, int height, bool wait)
    {
        frame++;

        if (outlook != view.Outlook)
        {
            outlook = view.Outlook;
            ForgetAll();
        }

        var budget = wait ? int.MaxValue : Budget;
        light.Renew(block, ref budget, wait);

        while (budget > 0 && light.IsReady && FindWork(view, height) is { } key)
        {
            Renew(view, key, ref budget);
        }
    }

    public override void Draw(in View view, Movers movers, int width, int height)
    {
        Target.UseWindow(width, height);
        Rules.Solid();
        Rules.Clear(Vector4.Zero);
        var level = LevelFor(view, height);

        foreach (var key in TilesIn(view.Box, level))
        {
            Show(key);
        }

        paintMovers.Use();
        movers.Draw();
    }

    public override void Dispose()
    {
        ForgetAll();
        spare.ForEach(static tile => tile.Dispose());
        paint.Dispose();
        paintMovers.Dispose();
        show.Dispose();
    }

    private static int LevelFor(in View view, int height) =>
        TileKey.LevelFor(Sharpness * height / view.Box.Size.Y);

    private static IEnumerable<TileKey> TilesIn(Box box, int level)
    {
        var first = TileKey.At(level, new Vector2(box.Low.X, box.Low.Y));
        var last = TileKey.At(level, new Vector2(box.High.X, box.High.Y));

        for (var y = first.Y; y <= last.Y; y++)
        {
            for (var x = first.X; x <= last.X; x++)
            {
                yield return new TileKey(level, x, y);
            }
        }
    }

    /// <summary>Shows a tile, or in its place the part of a coarser one.</summary>
    private void Show(TileKey key)
    {
        for (var found = key; found.Level >= 0; found = found.Parent)
        {
            if (tiles.TryGetValue(found, out var tile))
            {
                tile.LastUse = frame;
                show.Draw(key, found, tile);
                return;
            }
        }
    }

    /// <summary>The tile that is missed most.</summary>
    private TileKey? FindWork(in View view, int height)
    {
        if (underWay is { } started)
        {
            return started.Key;
        }

        var level = LevelFor(view, height);

        foreach (var key in TilesIn(view.Box, level))
        {
            if (!tiles.TryGetValue(key, out var tile) || tile.IsStale)
            {
                return key;
            }
        }

        return null;
    }

    private void Renew(in View view, TileKey key, ref int budget)
    {
        var part = key.ViewFrom(view);

        if (underWay is not { } work)
        {
            work = (key, TakeSpare());
            underWay = work;
            work.Tile.Target.Use();
            Rules.Solid();
            Rules.Clear(Vector4.Zero);
            queue.Begin(world.Cells, cell => part.Sees(cell.Box));
        }

        work.Tile.Target.Use();
        Rules.Solid();
        light.Describe(ref block.Frame);
        part.Describe(ref block.Frame);
        block.Use();
        light.Bind();
        paint.Use();
        Shape.PlaceAtOrigin();
        queue.Draw(ref budget);

        if (queue.IsDone)
        {
            Keep(key, work.Tile);
            underWay = null;
        }
    }

    private void Keep(TileKey key, Tile tile)
    {
        if (tiles.Remove(key, out var old))
        {
            spare.Add(old);
        }

        tile.IsStale = false;
        tile.LastUse = frame;
        tiles[key] = tile;
    }

    private Tile TakeSpare()
    {
        if (spare.Count == 0 && tiles.Count >= MostTiles)
        {
            var oldest = tiles.MinBy(static entry => entry.Value.LastUse);
            tiles.Remove(oldest.Key);
            return oldest.Value;
        }

        if (spare.Count == 0)
        {
            return new Tile();
        }

        var tile = spare[^1];
        spare.RemoveAt(spare.Count - 1);
        return tile;
    }

    private void StopDrawing()
    {
        if (underWay is { } work)
        {
            spare.Add(work.Tile);
            underWay = null;
        }
    }

    private void ForgetAll()
    {
        StopDrawing();
        spare.AddRange(tiles.Values);
        tiles.Clear();
    }
}
