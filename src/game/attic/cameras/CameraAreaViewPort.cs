using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>
/// For flat scenes that are painted on one upright picture: shows its whole height, and follows a focus from side to side.
/// </summary>
public sealed class CameraAreaViewPort : Component, ILateUpdate
{
    private static readonly PerHost<float> Top = new(static () => 0);

    /// <summary>How many pixels at the upper edge of the screen are of no use, as below a notch.</summary>
    public static float TopMax
    {
        get => Top.Value;
        set => Top.Value = value;
    }

    /// <summary>The picture.</summary>
    public required Model Renderer { get; init; }

    /// <summary>The focus.</summary>
    public required SceneObject TargetPosition { get; init; }

    /// <summary>How closely the camera follows it.</summary>
    public float Speed { get; init; } = 10;

    /// <summary>Where the focus can be so that nothing beyond the picture is seen at its sides.</summary>
    public (Vector2 Low, Vector2 High) SurfingArea
    {
        get
        {
            var (middle, size) = Area;
            var reach = new Vector2(Math.Max(0, size.X - (size.Y * Camera.Main!.Aspect)), size.Y) / 2;
            return (middle - reach, middle + reach);
        }
    }

    /// <summary>What the camera has to show: the picture, and room above it for what is of no use.</summary>
    private (Vector2 Middle, Vector2 Size) Area
    {
        get
        {
            var low = Vector3.Transform(Renderer.Mesh!.Low, Renderer.SceneObject.WorldMatrix);
            var high = Vector3.Transform(Renderer.Mesh.High, Renderer.SceneObject.WorldMatrix);
            high.Y += (high.Y - low.Y) * TopMax / Host.Current.Screen.Height;
            var (from, to) = (new Vector2(low.X, low.Y), new Vector2(high.X, high.Y));
            return ((from + to) / 2, to - from);
        }
    }

    public void ShiftFocus(Vector3 offset) =>
        TargetPosition.WorldPosition = Inside(TargetPosition.WorldPosition + offset);

    public void LateUpdate()
    {
        var (middle, size) = Area;
        var camera = Camera.Main!;
        var place = camera.SceneObject.WorldPosition;
        var wanted = new Vector3(Inside(TargetPosition.WorldPosition).X, middle.Y, place.Z);
        camera.Size = size.Y / 2;
        camera.SceneObject.WorldPosition =
            Vector3.Lerp(place, wanted, Math.Min(1, Speed * Host.Current.Clock.Delta));
    }

    private Vector3 Inside(Vector3 place)
    {
        var (low, high) = SurfingArea;
        return Vector3.Clamp(place, new Vector3(low, place.Z), new Vector3(high, place.Z));
    }
}
