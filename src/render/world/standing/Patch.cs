namespace Render.World;

/// <summary>Neighbours among the triangles of a shape.</summary>
/// <param name="Box">The box around them.</param>
/// <param name="First">The first one's number.</param>
/// <param name="Count">How many follow each other.</param>
internal readonly record struct Patch(Box Box, int First, int Count)
{
    public static readonly Patch Empty = new(Box.Nothing, 0, 0);

    public int End => First + Count;

    public Patch With(in Box triangle) => new(Box.With(triangle), First, Count + 1);
}
