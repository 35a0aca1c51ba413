using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Canvas;

/// <summary>The picture in one file: drawn in vectors, or as pixels.</summary>
internal sealed partial class SpriteFile
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKPicture? picture;
    private readonly SKImage? image;
    private readonly SKSvg? owner;

    private SpriteFile(SKSvg owner, SKPicture picture)
    {
        this.owner = owner;
        this.picture = picture;
        Size = new Vector2(picture.CullRect.Width, picture.CullRect.Height);
    }

    private SpriteFile(SKImage image)
    {
        this.image = image;
        Size = new Vector2(image.Width, image.Height);
    }

    public Vector2 Size { get; }

    /// <param name="path">The file; its ending tells its kind.</param>
    /// <param name="outline">How much of the ink edge of a vector picture is left.</param>
    public static SpriteFile Read(string path, float outline)
    {
        if (!path.EndsWith(".svg", StringComparison.Ordinal))
        {
            return new SpriteFile(
                SKImage.FromEncodedData(path) ?? throw new InvalidDataException("It is no picture."));
        }

        var text = InkEdge().Replace(
            File.ReadAllText(path),
            match => (float.Parse(match.Value, CultureInfo.InvariantCulture) * outline).ToString("0.##"));
        var svg = new SKSvg();
        return new SpriteFile(svg, svg.FromSvg(text) ?? throw new InvalidDataException("It shows nothing."));
    }

    public void Paint(SKCanvas canvas)
    {
        if (picture != null)
        {
            canvas.DrawPicture(picture);
            GC.KeepAlive(owner);
        }
        else
        {
            canvas.DrawImage(image, new SKRect(0, 0, Size.X, Size.Y), Smooth);
        }
    }

    /// <summary>The silhouettes of all sprites are drawn with an edge of 12 or, for portraits, 13.</summary>
    [GeneratedRegex("(?<=stroke-width=\")1[23](?=\")")]
    private static partial Regex InkEdge();
}
