using Engine.Picture;

namespace Engine.Meshes;

/// <summary>What a shape is painted with.</summary>
/// <param name="Colour">Its alpha is the share of sky light that reaches the shape.</param>
/// <param name="Surface">How light falls on it.</param>
/// <param name="Strength">How strongly it glows, for those that do.</param>
public readonly record struct Ink(Colour Colour, Surface Surface = Surface.Plain, float Strength = 0)
{
    public static implicit operator Ink(int rgb) => new(rgb);

    public static implicit operator Ink(Colour colour) => new(colour);

    /// <summary>Darker below 1, lighter above.</summary>
    public Ink Shade(float factor) => this with { Colour = Colour.Shade(factor) };
}
