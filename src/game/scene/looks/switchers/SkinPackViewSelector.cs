namespace Shaftwell.Scene;

/// <summary>Lets a model stand in for things of the site, in all packs but the usual one.</summary>
public sealed class SkinPackViewSelector : SkinPackViewCreator
{
    /// <summary>What is seen otherwise.</summary>
    public IReadOnlyList<SceneObject> ListOfModels { get; init; } = [];

    protected override bool IsWanted => Model.CurrentSkinPack != SkinPackName.Default;

    protected override void ChangeSkin()
    {
        base.ChangeSkin();

        foreach (var model in ListOfModels)
        {
            model.Active = !IsWanted;
        }
    }
}
