using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>Shows tiles of the kept picture, under the shadows of clouds and of all that moves.</summary>
internal sealed class TileShader : IDisposable
{
    private const int Picture = WorldShader.FirstFree;
    private const int Depths = WorldShader.FirstFree + 1;

    /// <summary>Two triangles for each cell of the grid in the shader.</summary>
    private const int Corners = 8 * 8 * 6;

    private readonly Shader shader = WorldShader.Make("tile", "tile");
    private readonly Arrangement arrangement = new(static () => { }, 0);

    public TileShader()
    {
        shader.SetTexture("picture", Picture);
        shader.SetTexture("depths", Depths);
    }

    /// <param name="view">What the player sees.</param>
    /// <param name="place">Where it is shown.</param>
    /// <param name="source">What the tile shows: the same place, or a larger one around it.</param>
    /// <param name="tile">The picture.</param>
    public void Draw(in View view, TileKey place, TileKey source, Tile tile)
    {
        const float border = TileKey.Border / (float)TileKey.Pixels;
        var scale = (1 - 2 * border) / source.Side;
        var low = (place.Low - source.Low) * scale + new Vector2(border);
        var (seen, kept) = (view.Box, source.ViewFrom(view).Box);
        tile.Colour.Bind(Picture);
        tile.Depth.Bind(Depths);
        shader.Set("area", new Vector4(place.Low, place.Side, place.Side));
        shader.Set("source", new Vector4(low, place.Side * scale, place.Side * scale));
        shader.Set("reach", new Vector4((seen.High.Z - kept.High.Z) / seen.Size.Z, kept.Size.Z / seen.Size.Z, 0, 0));
        arrangement.Draw(0, Corners);
    }

    public void Dispose()
    {
        shader.Dispose();
        arrangement.Dispose();
    }
}
