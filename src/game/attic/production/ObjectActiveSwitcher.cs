namespace Shaftwell.Attic;

/// <summary>Shows some objects or others.</summary>
public sealed class ObjectActiveSwitcher : Component
{
    public List<SceneObject> Active { get; init; } = [];

    public List<SceneObject> Inactive { get; init; } = [];

    public void SwitchToActive() => Switch(true);

    public void SwitchToDeactive() => Switch(false);

    public void Switch(bool state)
    {
        SetAll(Active, state);
        SetAll(Inactive, !state);
    }

    private static void SetAll(List<SceneObject> objects, bool active)
    {
        objects.RemoveAll(static sceneObject => sceneObject.IsDestroyed);

        foreach (var sceneObject in objects)
        {
            sceneObject.Active = active;
        }
    }
}
