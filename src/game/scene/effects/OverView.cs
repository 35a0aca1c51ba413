using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Keeps its object in the sky over whatever the player looks at.</summary>
internal sealed class OverView : Component, IUpdate
{
    private const float Height = 22;

    public void Update()
    {
        if (Camera.Main is { } camera)
        {
            var sight = camera.RayThroughShare(new Vector2(0.5f));
            SceneObject.WorldPosition = sight.At((Height - sight.Origin.Y) / sight.Direction.Y);
        }
    }
}
