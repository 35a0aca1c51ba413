using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>Morning mist: it lies on the sea and in hollows, and drifts.</summary>
public sealed class DeferredFogEffect : ImageEffect
{
    private readonly Material fogMaterial = new("fog");

    /// <summary>Its alpha is how much the mist hides where it is thickest.</summary>
    public Colour Colour { get; init; } = new(0.93f, 0.97f, 1, 0.8f);

    /// <summary>How high it reaches.</summary>
    public float Top { get; init; } = 2;

    /// <summary>How far below that it is thickest.</summary>
    public float Depth { get; init; } = 5;

    public override Material Prepare()
    {
        var camera = SceneObject.Get<Camera>()!;
        var (x, y, far) = (camera.Size * camera.Aspect, camera.Size, Camera.Far);

        // What the camera sees farthest, row by row from below; its own x axis points to the left.
        fogMaterial.Set("_FrustumCorners[0]", new Vector4(x, -y, far, 0));
        fogMaterial.Set("_FrustumCorners[1]", new Vector4(-x, -y, far, 0));
        fogMaterial.Set("_FrustumCorners[2]", new Vector4(x, y, far, 0));
        fogMaterial.Set("_FrustumCorners[3]", new Vector4(-x, y, far, 0));
        fogMaterial.Set("colour", Colour);
        fogMaterial.Set("layer", new Vector4(Top, Depth, 0, 0));
        return fogMaterial;
    }
}
