using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>Keeps a thing of a flat scene at a lower corner of the screen.</summary>
public sealed class CameraRectAnchor : Component, ILateUpdate
{
    /// <summary>Whether that is the left one.</summary>
    public bool Left { get; init; }

    public Vector3 Offset { get; init; }

    public void LateUpdate()
    {
        if (Camera.Main is { } camera)
        {
            var corner = camera.RayThroughShare(new Vector2(Left ? 0 : 1, 1)).Origin;
            SceneObject.WorldPosition = corner with { Z = 0 } + Offset;
        }
    }
}
