using System.Numerics;
using Engine.Input;
using Engine.Picture;
using Engine.Scene;

namespace Engine.Contacts;

/// <summary>Lets the player point at the colliders of the world, behind all canvases.</summary>
internal sealed class WorldSurface(ContactWorld contacts) : IPointerSurface
{
    public int Order => int.MinValue;

    public bool MovesWithDrags => true;

    public SceneObject? Find(Vector2 screenPoint) => Camera.Main is { } camera
        ? contacts.Cast(camera.RayThrough(screenPoint), withTriggers: false, layers: default)?.Collider.SceneObject
        : null;
}
