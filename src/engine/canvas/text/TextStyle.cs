namespace Engine.Canvas;

/// <summary>How letters look. Styles are values: take one from a table and change it with <c>with</c>.</summary>
public sealed record TextStyle
{
    /// <summary>The height of a line's letters; capitals are 0.71 of it.</summary>
    public float Size { get; init; } = 40;

    /// <summary>For names and numbers; sentences are set a little lighter.</summary>
    public bool IsHeavy { get; init; } = true;

    public Colour Colour { get; init; } = Colour.White;

    /// <summary>The colour at the foot of the letters, if they change towards it.</summary>
    public Colour? Foot { get; init; }

    /// <summary>The width of the edge around the letters, as a part of their size. It is heavier below.</summary>
    public float Edge { get; init; }

    public Colour EdgeColour { get; init; } = 0x1B2340;

    /// <summary>From one line to the next, as a part of the size.</summary>
    public float LineHeight { get; init; } = 1.24f;
}
