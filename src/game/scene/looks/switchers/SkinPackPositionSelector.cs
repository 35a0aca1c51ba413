namespace Shaftwell.Scene;

/// <summary>Moves its object to another place in some packs, and back again.</summary>
public sealed class SkinPackPositionSelector : SkinPackSelector<Place>
{
    private Vector3 defaultPosition;
    private Quaternion defaultRotation;
    private Vector3 defaultScale;

    protected override void Start()
    {
        (defaultPosition, defaultRotation, defaultScale) = (SceneObject.Position, SceneObject.Rotation, SceneObject.Scale);
        base.Start();
    }

    protected override void Select(Place? chosen)
    {
        if (chosen != null)
        {
            chosen.Put(SceneObject);
        }
        else
        {
            (SceneObject.Position, SceneObject.Rotation, SceneObject.Scale) = (defaultPosition, defaultRotation, defaultScale);
        }
    }
}
