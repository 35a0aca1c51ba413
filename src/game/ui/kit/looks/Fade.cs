/*
 * Carries the three stops of a vertical gradient; the two-colour constructor puts an even mix in
 * the middle, and a single colour converts into three equal stops.
 */
namespace Shaftwell.Ui;

/// <summary>Colours from top to bottom.</summary>
public readonly record struct Fade(Colour Top, Colour Middle, Colour Bottom)
{
    public Fade(Colour top, Colour bottom)
        : this(top, Colour.Mix(top, bottom, 0.5f), bottom)
    {
    }

    /// <summary>
    /// Lets Brushes.Fill use the one colour directly instead of making a gradient shader.
    /// </summary>
    public bool IsPlain => Top == Bottom && Top == Middle;

    public static implicit operator Fade(Colour colour) => new(colour, colour, colour);

    /// <summary>White that is more or less there.</summary>
    public static Fade Light(float top, float middle, float bottom) => new(White(top), White(middle), White(bottom));

    public static Fade Light(float top, float bottom) => new(White(top), White(bottom));

    private static Colour White(float alpha) => Colour.White.WithAlpha(alpha);
}
