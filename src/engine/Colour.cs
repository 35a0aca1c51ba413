namespace Engine;

/// <summary>A colour as a picture stores it (sRGB), each part from 0 to 1.</summary>
public readonly record struct Colour(float Red, float Green, float Blue, float Alpha = 1)
{
    public static readonly Colour White = new(1, 1, 1);

    /// <summary>Takes a number as it is written in palettes: 0xRRGGBB.</summary>
    public static implicit operator Colour(int rgb) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>One seen through the other.</summary>
    public static Colour operator *(Colour left, Colour right) =>
        new(left.Red * right.Red, left.Green * right.Green, left.Blue * right.Blue, left.Alpha * right.Alpha);

    public Colour WithAlpha(float alpha) => this with { Alpha = alpha };

    /// <summary>Darker below 1, lighter above.</summary>
    public Colour Shade(float factor) =>
        new(Math.Clamp(Red * factor, 0, 1), Math.Clamp(Green * factor, 0, 1), Math.Clamp(Blue * factor, 0, 1), Alpha);

    public static Colour Mix(Colour from, Colour to, float share) =>
        new(
            float.Lerp(from.Red, to.Red, share),
            float.Lerp(from.Green, to.Green, share),
            float.Lerp(from.Blue, to.Blue, share),
            float.Lerp(from.Alpha, to.Alpha, share));
}
