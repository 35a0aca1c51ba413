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

    /// <param name="place">Where it is shown.</param>
    /// <param name="source">What the tile shows: the same place, or a larger one around it.</param>
    /// <param name="tile">The picture.</param>
    public void Draw(TileKey place, TileKey source, Tile tile)
    {
        const float border = TileKey.Border / (float)TileKey.Pixels;
        var scale = (1 - 2 * border) / source.Side;
        var low = (place.Low - source.Low) * scale + new Vector2(border);
        tile.Colour.Bind(Picture);
        tile.Depth.Bind(Depths);
        shader.Set("area", new Vector4(place.Low, place.Side, place.Side));
        shader.Set("source", new Vector4(low, place.Side * scale, place.Side * scale));
        arrangement.Draw(0, Corners);
    }

    public void Dispose()
    {
        shader.Dispose();
        arrangement.Dispose();
    }
}
