using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Canvas;

/// <summary>A sprite that was drawn in vectors, on an ink edge around its silhouette.</summary>
internal sealed partial class VectorDrawing : ISpriteDrawing
{
    private readonly SKSvg svg = new();
    private readonly SKPicture picture;

    /// <param name="path">An SVG file.</param>
    /// <param name="edge">How much of the width of the ink edge is left.</param>
    public VectorDrawing(string path, float edge)
    {
        var text = InkEdge().Replace(
            File.ReadAllText(path),
            match => (float.Parse(match.Value, CultureInfo.InvariantCulture) * edge).ToString("0.##"));
        picture = svg.FromSvg(text) ?? throw new InvalidDataException("It shows nothing.");
        var box = svg.SourceDocument?.ViewBox ?? throw new InvalidDataException("It has no view box.");
        Size = new Vector2(box.Width, box.Height);
    }

    public Vector2 Size { get; }

    public void Paint(SKCanvas canvas) => canvas.DrawPicture(picture);

    /// <summary>All silhouettes are drawn with an edge of 12 or, for people, 13.</summary>
    [GeneratedRegex("(?<=stroke-width=\")1[23](?=\")")]
    private static partial Regex InkEdge();
}
