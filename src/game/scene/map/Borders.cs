using System.Numerics;
using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Where the land of a line ends. Off the coast the borders run far out: the shore cuts them.</summary>
public static class Borders
{
    public static readonly IReadOnlyList<Vector2> Diamond = Outlines.Smooth(
    [
        new(-60, -200), new(-46, -130), new(-30, -108), new(-22, -100), new(5, -98), new(13, -92), new(14, -54),
        new(24, -47), new(42, -47), new(58, -49), new(70, -60), new(77, -82), new(84, -108), new(86, -140),
        new(90, -200),
    ]);

    public static readonly IReadOnlyList<Vector2> Ruby = Outlines.Smooth(
    [
        new(82, -28), new(92, -40), new(112, -44), new(140, -43), new(200, -46), new(200, 90), new(110, 90),
        new(88, 46), new(78, 14),
    ]);

    public static readonly IReadOnlyList<Vector2> Emerald = Outlines.Smooth(
    [
        new(94, -200), new(91, -140), new(89, -112), new(91, -90), new(95, -66), new(103, -51), new(124, -47),
        new(150, -46), new(200, -49), new(200, -200),
    ]);
}
