namespace Shaftwell.Attic;

/// <summary>Lets its object outlive whatever it was made in.</summary>
public sealed class DontDestroyBehaviour : Component
{
    protected override void Start() => SceneObject.MoveTo(null, keepPlace: true);
}
