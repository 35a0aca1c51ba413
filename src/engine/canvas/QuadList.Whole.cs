using System.Numerics;

namespace Engine.Canvas;

/// <content>Shows what belongs together as it was before, until all that is new in it is painted.</content>
internal sealed partial class QuadList
{
    /// <summary>How many things show what they were before, or nothing at all.</summary>
    private int late;

    /// <summary>Notes that something is not painted yet.</summary>
    /// <param name="hasOld">Whether it shows what it was before.</param>
    public void Miss(bool hasOld)
    {
        late++;
        missing += hasOld ? 0 : 1;
    }

    private void WalkWhole(Element element, LastSight last)
    {
        var (begin, missingBefore, lateBefore) = (quads.Count, missing, late);
        var now = new Sight(PlaceOf(element), clip, alpha * element.Alpha);
        WalkPieces(element);

        if (now.Alpha <= LeastAlpha)
        {
            return;
        }

        var isComplete = late == lateBefore;

        // What lies in something that does not appear yet was not seen either, and can't be shown again.
        if (isComplete || isAppearing || !last.CanStay(room.Frame))
        {
            last.Keep(Quads[begin..], now, room.Frame, isComplete);
        }
        else
        {
            quads.RemoveRange(begin, quads.Count - begin);
            last.Repeat(quads, now, room.Frame);
            element.IsIncomplete = true;
            missing = missingBefore;
        }

        // Whatever has an old picture to show holds up nothing around it.
        late = lateBefore + missing - missingBefore;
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
