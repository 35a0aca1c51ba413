using SkiaSharp;

namespace Shaftwell.Attic;

/// <summary>What an ad's file shows: a picture, or a film without sound that consists of pictures (WebP, GIF).</summary>
internal sealed class AdFilm
{
    private const int LongestSide = 4096;

    private readonly SKCodec codec;

    /// <summary>When each picture is over, in seconds.</summary>
    private readonly double[] ends;

    private AdFilm(SKCodec codec)
    {
        this.codec = codec;
        var end = 0;
        ends = Array.ConvertAll(codec.FrameInfo, frame => (end += Math.Max(frame.Duration, 10)) / 1000.0);
    }

    /// <summary>Opens a file, unless it is none of these or too large.</summary>
    public static AdFilm? Open(string path)
    {
        var codec = SKCodec.Create(SKData.CreateCopy(File.ReadAllBytes(path)));
        return codec != null && Math.Max(codec.Info.Width, codec.Info.Height) <= LongestSide ? new AdFilm(codec) : null;
    }

    /// <summary>Which picture is seen then. After the last one it begins again.</summary>
    public int FrameAt(double seconds) =>
        ends.Length < 2 ? 0 : Array.FindIndex(ends, end => end > seconds % ends[^1]);

    /// <summary>Fills a box with a picture; what does not fit is cut off at both sides.</summary>
    public void Paint(SKCanvas canvas, SKRect box, int frame)
    {
        using var picture = Read(frame);
        var scale = MathF.Max(box.Width / picture.Width, box.Height / picture.Height);
        var (width, height) = (picture.Width * scale, picture.Height * scale);
        canvas.DrawImage(
            picture,
            SKRect.Create(box.MidX - width / 2, box.MidY - height / 2, width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Looks are painted on several threads, and a file is read by one at a time.</summary>
    private SKImage Read(int frame)
    {
        using var pixels = new SKBitmap(codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Premul));

        lock (codec)
        {
            codec.GetPixels(pixels.Info, pixels.GetPixels(), new SKCodecOptions(frame));
        }

        return SKImage.FromBitmap(pixels);
    }
}
