namespace Shaftwell.Scene;

/// <summary>Shows things in their packs only.</summary>
public sealed class SkinPackViewSwitcher : SkinPackSelector<IReadOnlyList<SceneObject>>
{
    protected override void Select(IReadOnlyList<SceneObject>? chosen)
    {
        foreach (var thing in List.Values.SelectMany(static things => things))
        {
            thing.Active = chosen?.Contains(thing) == true;
        }
    }
}
