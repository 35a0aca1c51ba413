namespace Engine.Canvas;

/// <summary>What a part of the canvas lacks, since not all is painted yet; the worst last.</summary>
internal enum Gap
{
    None,

    /// <summary>Something is seen as it was before.</summary>
    Old,

    /// <summary>Something is not seen at all.</summary>
    Empty,
}
