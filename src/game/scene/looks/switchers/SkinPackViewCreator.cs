using Engine.Assets;
using Wicker.Services;

namespace Shaftwell.Scene;

/// <summary>Lets a model stand on its object, as it looks in the present pack.</summary>
public class SkinPackViewCreator : SkinPackSwitcher
{
    private SceneObject? shown;

    [Inject] public IAssetService AssetService { get; set; } = null!;
    [Inject] public ISkinPackService Service { get; set; } = null!;

    /// <summary>The model as it usually looks; the first if there are several.</summary>
    public required AssetReferencePack AssetPack { get; init; }

    /// <summary>Whether there is anything to be shown now.</summary>
    protected virtual bool IsWanted => true;

    private Template Wanted => Service.GetModel(AssetPack.AssetReferences[0]);

    protected override void ChangeSkin()
    {
        if (IsWanted)
        {
            AssetService.AssetLoad(Wanted, VisualSpawn);
        }
        else
        {
            Clear();
        }
    }

    /// <summary>The model is there.</summary>
    protected virtual void Appeared()
    {
    }

    protected override void Destroyed() => Clear();

    private SceneObject? VisualSpawn(Template model)
    {
        // Who changes twice in a moment may get the first model after the second.
        if (SceneObject.IsDestroyed || !IsWanted || model != Wanted)
        {
            return null;
        }

        Clear();
        shown = model.Create();
        SceneObject.Add(shown);
        Appeared();
        return shown;
    }

    private void Clear()
    {
        if (shown != null)
        {
            AssetService.AssetDestroy(shown);
            shown = null;
        }
    }
}
