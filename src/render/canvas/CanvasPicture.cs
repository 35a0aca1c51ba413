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
    private readonly CanvasPainter painter;
    private readonly TextureShelf textures = new();
    private readonly Backdrops backdrops = new();
    private readonly Shader paint = new("canvas", "canvas");
    private readonly Shader darken = new("canvas", "canvas", "DARKEN");
    private readonly FlatShape shape = new();
    private readonly List<FlatCorner> corners = [];

    public CanvasPicture(Host host)
    {
        this.host = host;
        painter = new CanvasPainter(host);
    }

    public void Draw(bool wait)
    {
        var quads = painter.Paint();

        while (wait && !painter.IsComplete)
        {
            Thread.Sleep(1);
            quads = painter.Paint();
        }

        FillShape(quads);
        textures.BeginFrame();
        backdrops.BeginFrame();

        for (var first = 0; first < quads.Length;)
        {
            var next = first + 1;

            while (next < quads.Length && CanJoin(quads[first], quads[next]))
            {
                next++;
            }

            Draw(quads[first], first, next - first);
            first = next;
        }

        backdrops.EndFrame();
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

    private void FillShape(ReadOnlySpan<Quad> quads)
    {
        corners.Clear();

        foreach (ref readonly var quad in quads)
        {
            var size = quad.Pixels?.Bitmap is { } bitmap ? new SKSize(bitmap.Width, bitmap.Height) : new SKSize(1, 1);
            FlatCorner.Add(corners, quad, size, host.Screen.Size);
        }

        shape.Fill(CollectionsMarshal.AsSpan(corners));
    }

    private void Draw(in Quad quad, int first, int count)
    {
        var behind = quad.Blend == Blend.Blur ? backdrops.Get(quad, host.Screen) : null;
        (behind ?? textures.Get(quad.Pixels)).Bind(0);
        var clip = quad.Clip;
        Rules.Flat(quad.Blend switch
        {
            Blend.Multiply => Joining.Darken,
            Blend.Add => Joining.Add,
            _ => Joining.Cover,
        });
        Rules.Clip(clip.Left, host.Screen.Height - clip.Bottom, clip.Width, clip.Height);
        (quad.Blend == Blend.Multiply ? darken : paint).Use();
        shape.Draw(first * FlatCorner.PerQuad, count * FlatCorner.PerQuad);
    }
}
