using System.Numerics;
using Engine.Contacts;
using Engine.Scene;

namespace Engine.Picture;

/// <summary>Sees the world without perspective, from the place of its object and along that object's +z.</summary>
public sealed class Camera : Component
{
    /// <summary>The camera through which the player sees the world: the first that is on.</summary>
    public static Camera? Main => Host.Current.Scene.FirstRunning<Camera>();

    /// <summary>Half the height that it sees, in units of the world.</summary>
    public float Size { get; set; } = 10;

    /// <summary>How far it sees. What it looks at lies half-way.</summary>
    public const float Far = 500;

    /// <summary>The width that it sees in heights.</summary>
    public float Aspect => Host.Current.Screen.Size.X / Host.Current.Screen.Size.Y;

    /// <summary>How far it sees to each side of the middle, and up and down.</summary>
    public Vector2 Reach => new(Size * Aspect, Size);

    /// <summary>The ray that leads from a point of the screen into the world.</summary>
    /// <param name="screenPoint">In pixels from the top left corner.</param>
    public Ray RayThrough(Vector2 screenPoint) => RayThroughShare(screenPoint / Host.Current.Screen.Size);

    /// <summary>The same for a point in shares of the view, from 0, 0 in its top left corner to 1, 1.</summary>
    public Ray RayThroughShare(Vector2 share)
    {
        var across = new Vector3((Vector2.One - 2 * share) * Reach, 0);
        var start = SceneObject.WorldPosition + Vector3.Transform(across, SceneObject.WorldRotation);
        return new Ray(start, SceneObject.WorldForward);
    }

    /// <summary>Where a place of the world is seen, in pixels from the top left corner of the screen.</summary>
    public Vector2 ToScreen(Vector3 place) => (Vector2.One - FromMiddle(place) / Reach) / 2 * Host.Current.Screen.Size;

    /// <summary>The rotation of a camera that looks along -z and down to the ground.</summary>
    /// <param name="tilt">Degrees below the horizon.</param>
    public static Quaternion LookingDown(float tilt) =>
        Quaternion.CreateFromYawPitchRoll(MathF.PI, float.DegreesToRadians(tilt), 0);

    /// <summary>Moves it so that a place of the world lies in the middle of its view.</summary>
    public void LookAt(Vector3 place) => SceneObject.WorldPosition = place - (SceneObject.WorldForward * (Far / 2));

    /// <summary>Whether any of a mesh at some place lies in its view.</summary>
    public bool Sees(Mesh mesh, in Matrix4x4 place)
    {
        var middle = Vector2.Abs(FromMiddle(Vector3.Transform((mesh.Low + mesh.High) / 2, place)));
        var size = Vector3.TransformNormal(mesh.High - mesh.Low, place).Length();
        return Vector2.LessThanAll(middle, Reach + new Vector2(size / 2));
    }

    /// <summary>How far a place lies to the left of the middle of the view, and above it, in units of the world.</summary>
    private Vector2 FromMiddle(Vector3 place)
    {
        var seen = Vector3.Transform(place - SceneObject.WorldPosition, Quaternion.Inverse(SceneObject.WorldRotation));
        return new Vector2(seen.X, seen.Y);
    }
}
