using Render.Card;

namespace Render.World;

/// <summary>
/// The clouds, waves and stains of the world: soft noise that repeats without seams. Each channel mixes layers of
/// other coarseness; even the finest has cells of ten pixels, or it would look like damage.
/// </summary>
internal static class Pattern
{
    private const int Size = 256;

    public static Texture Make()
    {
        var random = new Random(4);
        var broad = Layer(random, 6);
        var middle = Layer(random, 12);
        var small = Layer(random, 16);
        var fine = Layer(random, 24);
        var stains = Layer(random, 9);
        var spots = Layer(random, 18);
        var pixels = new byte[Size * Size * 4];

        for (var i = 0; i < Size * Size; i++)
        {
            pixels[i * 4] = (byte)(255 * (0.5f * broad[i] + 0.32f * middle[i] + 0.18f * small[i]));
            pixels[i * 4 + 1] = (byte)(255 * (0.55f * small[i] + 0.45f * fine[i]));
            pixels[i * 4 + 2] = (byte)(255 * (0.6f * stains[i] + 0.4f * spots[i]));
            pixels[i * 4 + 3] = (byte)(255 * fine[i]);
        }

        var texture = new Texture(TextureKind.Pattern);
        texture.Fill<byte>(Size, Size, pixels);
        return texture;
    }

    /// <summary>Chance at each crossing of a grid, blended in between.</summary>
    private static float[] Layer(Random random, int cells)
    {
        var crossings = new float[cells, cells];

        for (var i = 0; i < cells * cells; i++)
        {
            crossings[i / cells, i % cells] = random.NextSingle();
        }

        var layer = new float[Size * Size];

        for (var i = 0; i < layer.Length; i++)
        {
            var (x, shareX) = Split(i % Size);
            var (y, shareY) = Split(i / Size);
            var (nextX, nextY) = ((x + 1) % cells, (y + 1) % cells);
            layer[i] = float.Lerp(
                float.Lerp(crossings[x, y], crossings[nextX, y], shareX),
                float.Lerp(crossings[x, nextY], crossings[nextX, nextY], shareX),
                shareY);
        }

        return layer;

        (int Cell, float Share) Split(int pixel)
        {
            var place = pixel * cells / (float)Size;
            var share = place - (int)place;
            return ((int)place, share * share * (3 - 2 * share));
        }
    }
}
