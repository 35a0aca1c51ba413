namespace Engine.Canvas;

/// <summary>
/// Letters of one typeface that stand together, or one inline sprite. All lengths are parts of the text's size.
/// </summary>
/// <param name="Glyphs">Which of all glyphs of the text are theirs.</param>
/// <param name="Width">With the distance to the next ones.</param>
/// <param name="Run">Where they stand in the text, and how they look there.</param>
/// <param name="Face">Their typeface; a sprite has none.</param>
internal readonly record struct Letters(Range Glyphs, float Width, TextRun Run, Face? Face)
{
    /// <summary>How many there are for whoever lets them appear one by one.</summary>
    public int Count => Math.Max(1, Glyphs.End.Value - Glyphs.Start.Value);
}

/// <summary>What must stay on one line.</summary>
/// <param name="Letters">Which of all letters of the text are its own, from left to right.</param>
/// <param name="Width">Without the space behind it.</param>
/// <param name="Space">The width of the space behind it.</param>
/// <param name="EndsLine">Whether the text goes on in a new line in any case.</param>
internal readonly record struct Word(Range Letters, float Width, float Space, bool EndsLine);
