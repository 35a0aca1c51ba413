using System.Numerics;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>
/// Shows another element once more, just where that one is, and can be tapped like it. In a layer in front of all others
/// it lifts the element out of whatever darkens or cuts it, and the element itself knows nothing of it.
/// </summary>
public sealed class Reflection(Element original) : Element
{
    internal override void Draw(QuadList quads)
    {
        if (original.IsActive && !WaitsForWhole())
        {
            quads.Walk(original);
        }
    }

    internal override SceneObject? FindTapped(Vector2 canvasPoint) =>
        original.IsActive && !LetsTapsThrough ? original.FindTapped(canvasPoint) : null;

    /// <summary>A part of what appears as a whole is not seen before the rest.</summary>
    private bool WaitsForWhole()
    {
        for (var above = original.Parent; above != null; above = above.Parent)
        {
            if (above is Element { IsIncomplete: true, HasAppeared: false })
            {
                return true;
            }
        }

        return false;
    }
}
