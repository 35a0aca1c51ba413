namespace Shaftwell.Cheats;

/// <summary>Something that only developers ever saw. It goes with its whole object as soon as that is in the scene.</summary>
public abstract class DebugView : View
{
    protected override void Wake() => SceneObject.Destroy();
}
