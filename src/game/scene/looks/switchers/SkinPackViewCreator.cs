namespace Shaftwell.Scene;

/// <summary>Lets a model stand on its object, as it looks in the present pack.</summary>
public class SkinPackViewCreator : SkinPackSwitcher
{
    private SceneObject? shown;

    [Inject] public ISkinPackService Service { get; set; } = null!;

    /// <summary>The model as it usually looks; the first if there are several.</summary>
    public required AssetReferencePack AssetPack { get; init; }

    /// <summary>Whether there is anything to be shown now.</summary>
    protected virtual bool IsWanted => true;

    protected override void ChangeSkin()
    {
        shown?.Destroy();
        shown = IsWanted ? VisualSpawn() : null;
    }

    private SceneObject VisualSpawn()
    {
        var model = Service.GetModel(AssetPack.AssetReferences[0]).Create();
        SceneObject.Add(model);
        return model;
    }
}
