using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine.Canvas;

/// <summary>One typeface, and what letters it has.</summary>
internal sealed class Face(SKTypeface typeface)
{
    /// <summary>Glyphs are measured at this size and then counted in parts of it.</summary>
    public const float MeasuredSize = 100;

    /// <summary>The places of glyphs are counted in parts of this.</summary>
    public const int ShapedSize = 512;

    public SKTypeface Typeface { get; } = typeface;

    public SKFont Font { get; } = new(typeface, MeasuredSize) { Subpixel = true, LinearMetrics = true };

    /// <summary>Finds the glyphs of letters that stand together. All threads share it.</summary>
    public Font Shaper => field ??= MakeShaper();

    /// <summary>Chinese, Japanese or Korean: they have fine strokes that a thick edge would fill.</summary>
    public bool IsFine { get; } = typeface.FamilyName.Contains("CJK");

    public bool Has(int letter) => Font.ContainsGlyph(letter);

    private Font MakeShaper()
    {
        using var stream = Typeface.OpenStream(out var index);
        using var data = stream.ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(data, index) { UnitsPerEm = Typeface.UnitsPerEm };
        var shaper = new Font(face);
        shaper.SetScale(ShapedSize, ShapedSize);
        shaper.SetFunctionsOpenType();
        return shaper;
    }
}
