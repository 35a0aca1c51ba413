using System.Numerics;

namespace Engine.Canvas;

/// <content>Shows what belongs together as it was before, until all that is new in it is painted.</content>
internal sealed partial class QuadList
{
    /// <summary>The worst gap in the part that is walked through.</summary>
    private Gap gap;

    /// <summary>Notes a gap, unless there is a worse one.</summary>
    public void Note(Gap found) => gap = found > gap ? found : gap;

    private void WalkWhole(Element element, LastSight last)
    {
        var (begin, gapAround) = (quads.Count, gap);
        var now = new Sight(PlaceOf(element), clip, alpha * element.Alpha);
        gap = Gap.None;
        WalkPieces(element);

        // What lies in something that does not appear yet was not seen either, and can't be shown again.
        if (gap == Gap.None || isAppearing || !last.CanStay(room.Frame))
        {
            last.Keep(Quads[begin..], now, room.Frame, isComplete: gap == Gap.None);
        }
        else
        {
            quads.RemoveRange(begin, quads.Count - begin);
            last.Repeat(quads, now, room.Frame);
            element.IsIncomplete = true;
            gap = Gap.None;
        }

        // Whatever has an old picture to show holds up nothing around it.
        gap = gap == Gap.Empty ? gap : gapAround;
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
