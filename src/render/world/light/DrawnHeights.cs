using System.Numerics;
using SkiaSharp;

namespace Render.World;

/// <summary>A part of the map of heights that was drawn anew.</summary>
/// <param name="Place">Where it lies on the map.</param>
/// <param name="Pixels">The heights, smeared a little and far, row by row.</param>
internal sealed record DrawnHeights(SKRectI Place, Vector2[] Pixels);
