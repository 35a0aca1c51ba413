using Engine.Input;
using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>Drags the land with the mouse, as simply as can be: without bounds, and without a look at what lies in front.</summary>
public sealed class CameraMovement : Component, ILateUpdate
{
    /// <summary>Units a second for a drag as long as the screen is high.</summary>
    private const float Reach = 8000;

    private Vector2 lastTouch;

    public required Camera Camera { get; init; }

    public float MoveSensitivity { get; init; } = 0.5f;

    public void LateUpdate()
    {
        var input = Host.Current.Input;

        if (input.IsHeld(Key.MouseLeft) && !input.WasPressed(Key.MouseLeft))
        {
            Drag((input.MousePosition - lastTouch) / Host.Current.Screen.Height);
        }

        lastTouch = input.MousePosition;
    }

    private void Drag(Vector2 way)
    {
        var eye = Camera.SceneObject;
        var ahead = Vector3.Normalize(eye.WorldForward with { Y = 0 });
        var right = Vector3.Cross(ahead, Vector3.UnitY);
        eye.WorldPosition += ((ahead * way.Y) - (right * way.X)) * MoveSensitivity * Reach * Host.Current.Clock.Delta;
    }
}
