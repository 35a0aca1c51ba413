/*
 * Turns the painter's quads into draw calls on the window, from back to front. One frame uploads
 * all corners at once, finds what covers hide, and seeks the last quad that hides everything
 * behind it; the world is drawn only if there is none. Neighbouring quads with equal state then go
 * out together. A quad's index in the span also picks its corners and its cover, so shape and
 * covers must be filled from the same span before drawing. Blurred quads are numbered by their own
 * running count.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Engine.Canvas;
using Render.Card;
using SkiaSharp;

namespace Render.Canvas;

/// <summary>Draws the game's canvas into the window, in front of what is there.</summary>
internal sealed class CanvasPicture : IDisposable
{
    private readonly Host host;
    private readonly Action<SKRectI> drawWorld;
    private readonly CanvasPainter painter;
    private readonly TextureShelf textures = new();
    private readonly Backdrops backdrops = new();
    private readonly Covers covers;
    private readonly Shader paint = new("canvas", "canvas");
    private readonly Shader darken = new("canvas", "canvas", Trait.Darken);
    private readonly FlatShape shape = new();
    private readonly List<FlatCorner> corners = [];

    /// <param name="host">The game.</param>
    /// <param name="drawWorld">
    /// Draws what lies behind the canvas, but for a box that is hidden; it is not called when nothing of that is seen.
    /// </param>
    public CanvasPicture(Host host, Action<SKRectI> drawWorld)
    {
        this.drawWorld = drawWorld;
        this.host = host;
        painter = new CanvasPainter(host);
        covers = new Covers(textures);
    }

    /// <param name="wait">Whether everything must be painted, however long it takes.</param>
    public void Draw(bool wait)
    {
        var quads = painter.Paint();

        // Each round replaces the quads, so that those of the last one are drawn; the short sleep
        // keeps the loop from taking up a whole processor.
        while (wait && !painter.IsComplete)
        {
            Thread.Sleep(1);
            quads = painter.Paint();
        }

        FillShape(quads);
        // Sweeps the shelf before textures are looked up, so that none found for this frame is
        // disposed within it.
        textures.BeginFrame();
        covers.Find(quads, host.Screen);
        var (first, blurred) = FindFirstSeen(quads);

        if (first < 0)
        {
            drawWorld(covers.OfWorld);
            first = 0;
        }

        Target.UseWindow(host.Screen.Width, host.Screen.Height);

        while (first < quads.Length)
        {
            var next = first + 1;

            // Only neighbours join, since quads may overlap and their order must stay. If 3, 4 and
            // 5 are alike, next ends at 6 and one call draws 18 corners from corner 18 on.
            while (next < quads.Length && CanJoin(quads[first], quads[next]) && covers[next] == covers[first])
            {
                next++;
            }

            // The backdrop is copied from the window, so this must come after all quads behind it
            // are drawn and before its own.
            var behind = quads[first].Blend == Blend.Blur ? backdrops.Get(blurred++, quads[first], host.Screen) : null;
            Draw(quads[first], first, next - first, behind);
            first = next;
        }

        // By now this counts all blurred quads: those skipped before the first one seen, and those
        // drawn since.
        backdrops.Forget(blurred);
    }

    public void Dispose()
    {
        painter.Dispose();
        textures.Dispose();
        backdrops.Dispose();
        paint.Dispose();
        darken.Dispose();
        shape.Dispose();
    }

    /// <summary>Whether both can be drawn in one go.</summary>
    private static bool CanJoin(in Quad quad, in Quad next) =>
        quad.Pixels == next.Pixels && quad.Clip == next.Clip && quad.Blend == next.Blend && quad.Blend != Blend.Blur;

    /// <summary>
    /// Finds the last quad that hides everything behind it, or -1, and how many blurred ones lie before it.
    /// </summary>
    private (int Quad, int Blurred) FindFirstSeen(ReadOnlySpan<Quad> quads)
    {
        var found = (-1, 0);
        var blurred = 0;

        for (var i = 0; i < quads.Length; i++)
        {
            ref readonly var quad = ref quads[i];
            var isBlur = quad.Blend == Blend.Blur;
            // A blurred quad hides what is behind it only if its backdrop is kept already;
            // otherwise that must be drawn once more to be copied.
            var hides = isBlur
                ? backdrops.Has(blurred, quad, host.Screen)
                : quad.Pixels == null && quad.Blend == Blend.Normal;

            if (hides && quad.Tint.Alpha >= 1 && CoversScreen(quad))
            {
                found = (i, blurred);
            }

            blurred += isBlur ? 1 : 0;
        }

        return found;
    }

    private bool CoversScreen(in Quad quad)
    {
        // The matrix maps the unit square to the screen, so these are its opposite corners as long
        // as nothing is turned or skewed.
        var (low, high) = (Vector2.Transform(Vector2.Zero, quad.Matrix), Vector2.Transform(Vector2.One, quad.Matrix));
        var screen = host.Screen;
        return quad.Matrix is { M12: 0, M21: 0 } && low.X <= 0 && low.Y <= 0 && high.X >= screen.Width
            && high.Y >= screen.Height && quad.Clip.Width >= screen.Width && quad.Clip.Height >= screen.Height;
    }

    private void FillShape(ReadOnlySpan<Quad> quads)
    {
        corners.Clear();

        foreach (ref readonly var quad in quads)
        {
            // Quads without pixels use the plain texture of one pixel, hence the size of 1 by 1.
            FlatCorner.Add(corners, quad, quad.Pixels?.Size ?? new SKSizeI(1, 1), host.Screen.Size);
        }

        shape.Fill(CollectionsMarshal.AsSpan(corners));
    }

    private void Draw(in Quad quad, int first, int count, Texture? behind)
    {
        (behind ?? textures.Get(quad.Pixels)).Bind(0);
        Rules.Flat(quad.Blend switch
        {
            Blend.Multiply => Joining.Darken,
            Blend.Add => Joining.Add,
            _ => Joining.Cover,
        });
        (quad.Blend == Blend.Multiply ? darken : paint).Use();

        foreach (var part in covers.Around(first, quad.Clip))
        {
            // OpenGL counts from the bottom: in a window 600 high, a part whose bottom is at 500
            // starts at 100.
            Rules.Clip(part.Left, host.Screen.Height - part.Bottom, part.Width, part.Height);
            shape.Draw(first * FlatCorner.PerQuad, count * FlatCorner.PerQuad);
        }
    }
}
