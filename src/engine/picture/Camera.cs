using System.Numerics;
using Engine.Contacts;
using Engine.Scene;

namespace Engine.Picture;

/// <summary>Sees the world without perspective, from the place of its object and along that object's +z.</summary>
public class Camera : Component
{
    private static readonly PerHost<Camera?> Seeing = new(() => null);

    /// <summary>The camera through which the player sees the world.</summary>
    public static Camera? Main => Seeing.Value;

    /// <summary>Half the height that it sees, in units of the world.</summary>
    public float Size { get; set; } = 10;

    /// <summary>How far it sees.</summary>
    public float Far { get; set; } = 500;

    /// <summary>The width that it sees in heights.</summary>
    public virtual float Aspect => Host.Current.Screen.Size.X / Host.Current.Screen.Size.Y;

    public Matrix4x4 View => Matrix4x4.CreateLookTo(SceneObject.WorldPosition, SceneObject.WorldForward, Up);

    public Matrix4x4 Projection => Matrix4x4.CreateOrthographic(2 * Size * Aspect, 2 * Size, 0, Far);

    /// <summary>The ray that leads from a point of the screen into the world.</summary>
    /// <param name="screenPoint">In pixels from the top left corner.</param>
    public Ray RayThrough(Vector2 screenPoint) => RayThroughShare(screenPoint / Host.Current.Screen.Size);

    /// <summary>The same for a point in shares of the view, from 0, 0 in its top left corner to 1, 1.</summary>
    public Ray RayThroughShare(Vector2 share)
    {
        var across = new Vector3((1 - 2 * share.X) * Size * Aspect, (1 - 2 * share.Y) * Size, 0);
        var rotation = SceneObject.WorldRotation;
        return new Ray(SceneObject.WorldPosition + Vector3.Transform(across, rotation), SceneObject.WorldForward);
    }

    /// <summary>Where a place of the world is seen, in pixels from the top left corner of the screen.</summary>
    public Vector2 ToScreen(Vector3 place)
    {
        var toCamera = Quaternion.Inverse(SceneObject.WorldRotation);
        var seen = Vector3.Transform(place - SceneObject.WorldPosition, toCamera);
        var share = new Vector2(1 - seen.X / (Size * Aspect), 1 - seen.Y / Size) / 2;
        return share * Host.Current.Screen.Size;
    }

    /// <summary>The rotation of a camera that looks along -z and down to the ground.</summary>
    /// <param name="tilt">Degrees below the horizon.</param>
    public static Quaternion LookingDown(float tilt) =>
        Quaternion.CreateFromYawPitchRoll(MathF.PI, float.DegreesToRadians(tilt), 0);

    /// <summary>Moves it so that a place of the world lies in the middle of its view.</summary>
    public void LookAt(Vector3 place) => SceneObject.WorldPosition = place - (SceneObject.WorldForward * (Far / 2));

    /// <summary>Whether any of a mesh at some place lies in its view.</summary>
    public bool Sees(Mesh mesh, in Matrix4x4 place)
    {
        var middle = Vector3.Transform((mesh.Low + mesh.High) / 2, place);
        var reach = Vector3.TransformNormal(mesh.High - mesh.Low, place).Length() / 2;
        var seen = Vector3.Transform(middle - SceneObject.WorldPosition, Quaternion.Inverse(SceneObject.WorldRotation));
        return MathF.Abs(seen.X) < (Size * Aspect) + reach && MathF.Abs(seen.Y) < Size + reach;
    }

    private Vector3 Up => Vector3.Transform(Vector3.UnitY, SceneObject.WorldRotation);

    protected override void SwitchedOn() => Seeing.Value ??= this;

    protected override void SwitchedOff()
    {
        if (Seeing.Value == this)
        {
            Seeing.Value = null;
        }
    }
}
