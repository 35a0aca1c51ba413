using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>Something that can be pointed at: the canvas, the world behind it, or something in between.</summary>
public interface IPointerSurface
{
    /// <summary>The surface with the highest order lies in front. The canvas has 0, the world the lowest of all.</summary>
    int Order { get; }

    /// <summary>Whether a drag moves all that is on it, and so is never a click.</summary>
    bool MovesWithDrags => false;

    /// <summary>The front-most object at a point of the screen, in pixels from its top left corner.</summary>
    SceneObject? Find(Vector2 screenPoint);
}
