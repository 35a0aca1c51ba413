namespace Engine.Canvas;

/// <summary>A part of a text between two tags.</summary>
/// <param name="Text">What is written.</param>
/// <param name="Size">Its size as a part of the whole text's size.</param>
/// <param name="Colour">Its own colour, if it has one.</param>
/// <param name="Sprite">The sprite that stands here instead of letters.</param>
internal readonly record struct TextRun(string Text, float Size, Colour? Colour, Sprite? Sprite = null);
