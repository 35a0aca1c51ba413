using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>Shows tiles of the kept picture, under the shadows of clouds and of all that moves.</summary>
internal sealed class TileShader : IDisposable
{
    /// <summary>Two triangles for each cell of the grid in the shader.</summary>
    private const int Corners = Grid * Grid * 6;

    /// <summary>Cells in a row of the grid.</summary>
    private const int Grid = 8;

    /// <summary>
    /// By how many of its pixels a tile lies deeper than it was painted. It may have a new house already that is still
    /// drawn in front of it: at the same depth one would see stripes of both.
    /// </summary>
    private const float PushBack = 2;

    private readonly Shader shader = WorldShader.Make("tile", "tile");

    /// <summary>
    /// Where nothing moves, nothing can be hidden and no shadow falls: without both a pixel takes two thirds of the
    /// time.
    /// </summary>
    private readonly Shader quiet = WorldShader.Make("tile", "tile", Trait.Quiet);
    private readonly VertexArray array = new();

    /// <param name="view">What the player sees.</param>
    /// <param name="place">Where it is shown.</param>
    /// <param name="source">What the tile shows: the same place, or a larger one around it.</param>
    /// <param name="tile">The picture.</param>
    /// <param name="stirred">The parts of the view in which something moves or throws its shadow.</param>
    public void Draw(in View view, TileKey place, TileKey source, Tile tile, List<Box> stirred)
    {
        const float border = TileKey.Border / (float)TileKey.Pixels;
        var scale = (1 - 2 * border) / source.Side;
        var low = (place.Low - source.Low) * scale + new Vector2(border);
        var (seen, kept) = (view.Box, source.ViewFrom(view).Box);
        tile.Colour.Bind(WorldShader.Picture);
        tile.Depth.Bind(WorldShader.Depths);
        var cells = FindBusy(place, stirred);
        var nearest = seen.High.Z - kept.High.Z + (PushBack * kept.Size.X / TileKey.Pixels);
        shader.Set("reach", new Vector4(nearest / seen.Size.Z, kept.Size.Z / seen.Size.Z, 0, 0));
        Draw(shader, cells != 0);
        Draw(quiet, cells != ulong.MaxValue);

        void Draw(Shader way, bool isNeeded)
        {
            if (isNeeded)
            {
                way.Set("area", new Vector4(place.Low, place.Side, place.Side));
                way.Set("source", new Vector4(low, place.Side * scale, place.Side * scale));
                way.Set("busy", new Vector4((ushort)cells, (ushort)(cells >> 16), (ushort)(cells >> 32), (ushort)(cells >> 48)));
                array.Draw(0, Corners);
            }
        }
    }

    public void Dispose()
    {
        shader.Dispose();
        quiet.Dispose();
        array.Dispose();
    }

    /// <summary>Finds the cells of a tile in which something moves: a bit for each, row by row.</summary>
    private static ulong FindBusy(TileKey place, List<Box> stirred)
    {
        var cells = 0UL;
        var scale = Grid / place.Side;

        foreach (var box in stirred)
        {
            var (left, right) = (ToCell(box.Low.X - place.Low.X), ToCell(box.High.X - place.Low.X));
            var (bottom, top) = (ToCell(box.Low.Y - place.Low.Y), ToCell(box.High.Y - place.Low.Y));

            for (var row = Math.Max(bottom, 0); row <= Math.Min(top, Grid - 1); row++)
            {
                for (var column = Math.Max(left, 0); column <= Math.Min(right, Grid - 1); column++)
                {
                    cells |= 1UL << ((row * Grid) + column);
                }
            }
        }

        return cells;

        int ToCell(float way) => (int)MathF.Floor(way * scale);
    }
}
