using System.Numerics;
using Engine.Picture;

namespace Render.World;

/// <summary>What the player sees of the world.</summary>
/// <param name="Outlook">From where.</param>
/// <param name="Box">How much, in that outlook.</param>
internal readonly record struct View(Outlook Outlook, Box Box)
{
    /// <summary>The world is seen whole, from far in front to far behind, wherever the camera stands.</summary>
    private const float Depth = 450;

    public static View Of(Camera camera, float aspect)
    {
        var rotation = camera.SceneObject.WorldRotation;
        var outlook = Outlook.From(
            Vector3.Transform(-Vector3.UnitZ, rotation), Vector3.Transform(Vector3.UnitY, rotation));
        var middle = outlook.Of(camera.SceneObject.WorldPosition) with { Z = 0 };
        var half = new Vector3(camera.Size * aspect, camera.Size, Depth);
        return new View(outlook, new Box(middle - half, middle + half));
    }

    public bool Sees(in Box box) => Box.Overlaps(Outlook.Of(box));
}
