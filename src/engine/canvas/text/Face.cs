using SkiaSharp;

namespace Engine.Canvas;

/// <summary>One typeface, and what letters it has.</summary>
internal sealed class Face(SKTypeface typeface)
{
    /// <summary>Glyphs are measured at this size and then counted in parts of it.</summary>
    public const float MeasuredSize = 100;

    public SKTypeface Typeface { get; } = typeface;

    public SKFont Font { get; } = new(typeface, MeasuredSize) { Subpixel = true, LinearMetrics = true };

    /// <summary>Chinese, Japanese or Korean: they have fine strokes that a thick edge would fill.</summary>
    public bool IsFine { get; } = typeface.FamilyName.Contains("CJK");

    public bool Has(int letter) => Font.ContainsGlyph(letter);
}
