using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Letters of one typeface that stand together, or one inline sprite. All lengths are parts of the text's size.
/// </summary>
internal sealed record Letters(float Width, float Size, Colour? Colour)
{
    public Face? Face { get; init; }

    public ushort[] Glyphs { get; init; } = [];

    public SKPoint[] Places { get; init; } = [];

    public Sprite? Sprite { get; init; }
}

/// <summary>What must stay on one line.</summary>
/// <param name="Letters">Its parts from left to right.</param>
/// <param name="Width">Without the space behind it.</param>
/// <param name="Space">The width of the space behind it.</param>
/// <param name="EndsLine">Whether the text goes on in a new line in any case.</param>
internal sealed record Word(Letters[] Letters, float Width, float Space, bool EndsLine);
