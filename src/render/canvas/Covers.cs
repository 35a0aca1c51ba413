using Engine.Canvas;
using Engine.Picture;
using SkiaSharp;

namespace Render.Canvas;

/// <summary>
/// Finds out what lies hidden behind panels and windows, down to the world, so that nobody draws it: without a graphics card
/// each layer of the canvas takes as long as it is large.
/// </summary>
/// <param name="textures">Tell through what nothing shines.</param>
internal sealed class Covers(TextureShelf textures)
{
    /// <summary>The share of the screen from which on it is of use to leave out what is hidden.</summary>
    private const float Least = 0.08f;

    private readonly List<SKRectI> covers = [];
    private readonly List<SKRectI> parts = [];

    /// <summary>The largest box of the screen in which the world is hidden by a single quad.</summary>
    public SKRectI OfWorld { get; private set; }

    /// <summary>The same for each quad; it is empty for those that lose little by it.</summary>
    public SKRectI this[int quad] => covers[quad];

    public void Find(ReadOnlySpan<Quad> quads, Screen screen)
    {
        var least = screen.Width * screen.Height * Least;
        var cover = default(SKRectI);
        covers.Clear();

        for (var i = quads.Length - 1; i >= 0; i--)
        {
            ref readonly var quad = ref quads[i];
            var hidden = SKRectI.Intersect(cover, SKRectI.Intersect(quad.Bounds, quad.Clip));
            covers.Add(hidden.Width * hidden.Height > least ? cover : default);

            if (quad.Blend == Blend.Blur)
            {
                // Around the cover one would see that something is missing behind it.
                cover = default;
            }
            else if (quad.Matrix.M11 * quad.Matrix.M22 > least && BoxHiddenBy(quad) is var box
                && box.Width * box.Height > Math.Max(least, cover.Width * cover.Height))
            {
                cover = box;
            }
        }

        covers.Reverse();
        OfWorld = cover;
    }

    /// <summary>Cuts a box into the parts that lie around the cover of a quad. They hold until the next call.</summary>
    public List<SKRectI> Around(int quad, SKRectI box)
    {
        parts.Clear();
        var cover = SKRectI.Intersect(covers[quad], box);

        if (cover.IsEmpty)
        {
            parts.Add(box);
            return parts;
        }

        Add(box with { Bottom = cover.Top });
        Add(new SKRectI(box.Left, cover.Top, cover.Left, cover.Bottom));
        Add(new SKRectI(cover.Right, cover.Top, box.Right, cover.Bottom));
        Add(box with { Top = cover.Bottom });
        return parts;

        void Add(SKRectI part)
        {
            if (part is { Width: > 0, Height: > 0 })
            {
                parts.Add(part);
            }
        }
    }

    private SKRectI BoxHiddenBy(in Quad quad)
    {
        if (quad is not { Pixels: { } pixels, Blend: Blend.Normal, Tint.Alpha: >= 1, Matrix: { M12: 0, M21: 0 } matrix })
        {
            return default;
        }

        var (source, opaque) = (quad.Source, (SKRect)textures.FindOpaque(pixels));
        opaque.Intersect(source);
        var scaleX = matrix.M11 / source.Width;
        var scaleY = matrix.M22 / source.Height;
        var box = new SKRectI(
            (int)MathF.Ceiling(matrix.M31 + ((opaque.Left - source.Left) * scaleX)),
            (int)MathF.Ceiling(matrix.M32 + ((opaque.Top - source.Top) * scaleY)),
            (int)MathF.Floor(matrix.M31 + ((opaque.Right - source.Left) * scaleX)),
            (int)MathF.Floor(matrix.M32 + ((opaque.Bottom - source.Top) * scaleY)));
        box.Intersect(quad.Clip);
        return box;
    }
}
