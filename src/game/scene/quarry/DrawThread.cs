using System.Collections.Concurrent;
using Engine.Picture;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>
/// Clears the maps of layers with a brush, one after the other and beside the game. It works on a copy, which the game
/// fetches.
/// </summary>
public sealed class DrawThread
{
    private readonly Lock painting = new();
    private readonly SKColor[] colors = new SKColor[RocksPlane.MapSize * RocksPlane.MapSize];
    private readonly uint[] brush;
    private readonly int brushSide;
    private readonly HashSet<(int X, int Y)> cachePoints = [];
    private readonly ConcurrentQueue<(int X, int Y)> strokes = [];
    private readonly Func<bool> finish;

    /// <summary>Where was painted since the game fetched it.</summary>
    private SKRectI painted;

    /// <param name="brush">The shape that each stroke clears; where it is half transparent, half of the ground stays.</param>
    public DrawThread(PixelMap brush)
    {
        this.brush = Array.ConvertAll(
            brush.Pixels.ToArray(), static pixel => (uint)SKColors.Red.WithAlpha((byte)(byte.MaxValue - pixel.Alpha)));
        brushSide = brush.Width;
        finish = Finish;
    }

    /// <summary>Turns to the map of a layer. Strokes that the one before still lacks are let go.</summary>
    public void Mapping(PixelMap map)
    {
        lock (painting)
        {
            strokes.Clear();
            cachePoints.Clear();
            map.Pixels.CopyTo(colors);
            painted = SKRectI.Empty;
        }
    }

    /// <summary>Notes that the ground around a pixel goes. The same one again costs nothing.</summary>
    public void Draw(int x, int y)
    {
        if (cachePoints.Add((x, y)))
        {
            strokes.Enqueue((x, y));
        }
    }

    /// <summary>Has all noted strokes painted beside the game.</summary>
    public void Begin()
    {
        if (!strokes.IsEmpty)
        {
            Host.Current.Background.Run(finish);
        }
    }

    /// <summary>Paints all noted strokes now.</summary>
    /// <returns>Whether there is anything to fetch.</returns>
    public bool Finish()
    {
        lock (painting)
        {
            while (strokes.TryDequeue(out var middle))
            {
                Stamp(middle.X, middle.Y);
            }

            return !painted.IsEmpty;
        }
    }

    /// <summary>Brings the game's map up to date with what is painted.</summary>
    /// <returns>Where it has changed.</returns>
    public SKRectI UpdateTexture(PixelMap target)
    {
        lock (painting)
        {
            var changed = target.Write(colors, painted);
            painted = SKRectI.Empty;
            return changed;
        }
    }

    private void Stamp(int middleX, int middleY)
    {
        const int side = RocksPlane.MapSize;
        var stroke = SKRectI.Create(middleX - (brushSide / 2), middleY - (brushSide / 2), brushSide, brushSide);
        var area = SKRectI.Intersect(stroke, new SKRectI(0, 0, side, side));

        for (var y = area.Top; y < area.Bottom; y++)
        {
            var ground = colors.AsSpan(area.Left + (y * side), area.Width);
            var rest = brush.AsSpan(area.Left - stroke.Left + ((y - stroke.Top) * brushSide), area.Width);

            // The number of a colour begins with its alpha: the smaller one has less ground.
            for (var i = 0; i < ground.Length; i++)
            {
                ground[i] = Math.Min((uint)ground[i], rest[i]);
            }
        }

        painted = painted.Join(area);
    }
}
