using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <content>Shows what belongs together as it was before, until all that is new in it is painted.</content>
internal sealed partial class QuadList
{
    private readonly List<WholeViews> wholes = [];
    private List<Quad> quadsBefore = [];

    /// <summary>How many things show what they were before, or nothing at all.</summary>
    private int late;

    /// <summary>Notes that something is not painted yet.</summary>
    /// <param name="hasOld">Whether it shows what it was before.</param>
    public void Miss(bool hasOld)
    {
        late++;
        missing += hasOld ? 0 : 1;
    }

    private void WalkWhole(Element element, WholeViews views)
    {
        var begin = quads.Count;
        var inner = wholes.Count;
        var (missingBefore, lateBefore) = (missing, late);
        var seen = new WholeView(room.Frame, begin, begin, PlaceOf(element), clip, alpha * element.Alpha);
        views.Begin(room.Frame);
        WalkPieces(element);

        if (seen.Alpha <= LeastAlpha)
        {
            return;
        }

        if (late == lateBefore)
        {
            views.Rest();
        }
        else if (views is { IsPatient: true, Before: { } before })
        {
            views.Wait();
            element.IsIncomplete = true;
            quads.RemoveRange(begin, quads.Count - begin);
            Repeat(before, seen);

            for (var i = inner; i < wholes.Count; i++)
            {
                wholes[i].MoveWith(before, begin);
            }

            missing = missingBefore;
        }

        // Whatever has an old picture to show holds up nothing around it.
        late = lateBefore + missing - missingBefore;
        views.Now = seen with { End = quads.Count };
        wholes.Add(views);
    }

    /// <summary>What lies in something that does not appear yet was not seen either, and can't be shown again.</summary>
    private void ForgetWholes(int first)
    {
        for (var i = first; i < wholes.Count; i++)
        {
            wholes[i].Now = null;
        }
    }

    /// <summary>Adds quads of the last frame once more, where their element is now.</summary>
    private void Repeat(in WholeView before, in WholeView now)
    {
        var way = Matrix3x2.Invert(before.Place, out var back) ? back * now.Place : Matrix3x2.Identity;
        var move = new SKPointI((int)MathF.Round(way.M31), (int)MathF.Round(way.M32));

        if (way is { M11: 1, M12: 0, M21: 0, M22: 1 })
        {
            // What only moves stays on whole pixels, and sharp.
            way.Translation = new Vector2(move.X, move.Y);
        }

        for (var i = before.Begin; i < before.End; i++)
        {
            var quad = quadsBefore[i];
            var cut = quad.Clip;
            cut.Offset(move);
            quads.Add(quad with
            {
                Matrix = quad.Matrix * way,
                Clip = quad.Clip == before.Clip ? now.Clip : SKRectI.Intersect(cut, now.Clip),
                Tint = quad.Tint with
                {
                    Alpha = quad.Pixels is { IsDisposed: true } ? 0 : MathF.Min(1, quad.Tint.Alpha * now.Alpha / before.Alpha),
                },
            });
        }
    }

    /// <summary>From the units of an element to pixels of the screen.</summary>
    private Matrix3x2 PlaceOf(Element element)
    {
        var world = element.WorldMatrix;
        var middle = canvas.ToScreen(new Vector2(world.M41, world.M42));
        return new Matrix3x2(
            world.M11 * Scale, -world.M12 * Scale, world.M21 * Scale, -world.M22 * Scale, middle.X, middle.Y);
    }
}
