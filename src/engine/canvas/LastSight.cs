using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>How an element that changes as a whole was seen last, so that it can be shown again as it was.</summary>
internal sealed class LastSight
{
    /// <summary>What changes all the time would never be seen to change: after so many frames it is shown in pieces.</summary>
    private const int Patience = 15;

    private readonly List<Quad> quads = [];
    private Sight sight;
    private int frame = -1;
    private int framesHeld;

    /// <summary>Whether it was seen in the last frame, and may stay like that for another one.</summary>
    public bool CanStay(int now) => frame >= now - 1 && framesHeld < Patience;

    /// <param name="seen">What is seen of it in this frame.</param>
    /// <param name="from">Where that is.</param>
    /// <param name="now">The frame.</param>
    /// <param name="isComplete">Whether all of it was painted.</param>
    public void Keep(ReadOnlySpan<Quad> seen, in Sight from, int now, bool isComplete)
    {
        quads.Clear();
        quads.AddRange(seen);
        (sight, frame) = (from, now);
        framesHeld = isComplete ? 0 : framesHeld;
    }

    /// <summary>Shows it once more, where the element is now.</summary>
    public void Repeat(List<Quad> picture, in Sight from, int now)
    {
        frame = now;
        framesHeld++;
        var way = Matrix3x2.Invert(sight.Place, out var back) ? back * from.Place : Matrix3x2.Identity;
        var move = new SKPointI((int)MathF.Round(way.M31), (int)MathF.Round(way.M32));

        if (way is { M11: 1, M12: 0, M21: 0, M22: 1 })
        {
            // What only moves stays on whole pixels, and sharp.
            way.Translation = new Vector2(move.X, move.Y);
        }

        foreach (ref readonly var quad in CollectionsMarshal.AsSpan(quads))
        {
            var cut = quad.Clip;
            cut.Offset(move);
            picture.Add(quad with
            {
                Matrix = quad.Matrix * way,
                Clip = quad.Clip == sight.Clip ? from.Clip : SKRectI.Intersect(cut, from.Clip),
                Tint = quad.Tint with
                {
                    Alpha = quad.Pixels is { IsDisposed: true } ? 0 : MathF.Min(1, quad.Tint.Alpha * from.Alpha / sight.Alpha),
                },
            });
        }
    }
}

/// <summary>From where an element is seen.</summary>
/// <param name="Place">From its own units to pixels of the screen.</param>
/// <param name="Clip">Nothing of it is seen outside of that.</param>
/// <param name="Alpha">How much it is faded.</param>
internal readonly record struct Sight(Matrix3x2 Place, SKRectI Clip, float Alpha);
