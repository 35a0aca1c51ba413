using System.Numerics;
using Engine;
using Engine.Scene;
using Shaftwell.Ui;

namespace Player;

/// <summary>Where a finger goes.</summary>
public static class Aim
{
    /// <summary>The pixel in the middle of a thing, which may belong to a window or to the site.</summary>
    public static Vector2 MiddleOf(this Host host, SceneObject thing) => host.Canvas.ToScreen(Area.Of(thing).Centre);
}
