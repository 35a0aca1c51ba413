using Contexts.Injection;
using Engine.Assets;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <inheritdoc cref="ISkinPackService"/>
public sealed class SkinPackService : Model, ISkinPackService
{
    [Inject]
    public SkinPackModel Model { get; set; } = null!;

    [Inject]
    public ChangeSkinPackSignal ChangePackSignal { get; set; } = null!;

    [PostConstruct]
    public void FollowModel() => Model.Update.Add(_ =>
    {
        Update.Raise("");
        ChangePackSignal.Dispatch();
    });

    public bool BuyNewSkinPack(SkinPackName skin)
    {
        if (IsPurchased(skin))
        {
            return false;
        }

        Model.BoughtSkins.Add(skin);
        return true;
    }

    public bool IsPurchased(SkinPackName skin) => Model.BoughtSkins.Contains(skin);

    public Template GetModel(Template defaultModel) => Model.GetSkinnedModel(defaultModel, Model.CurrentSkinPack);

    public void ActivateSkinPack(SkinPackName skinPack) => Model.CurrentSkinPack = skinPack;

    /// <summary>Like <see cref="ActivateSkinPack"/>, but quiet if the site looks like that already.</summary>
    public void ChangeSkin(SkinPackName skin)
    {
        if (skin != Model.CurrentSkinPack)
        {
            ActivateSkinPack(skin);
        }
    }

    public SkinPackSettingsSave GetSaves() => new(Model.CurrentSkinPack, [.. Model.BoughtSkins]);

    public void Restore(SkinPackSettingsSave save)
    {
        // Whoever hears of the change may ask what the player owns.
        Model.BoughtSkins = [.. save.BoughtSkins];
        Model.CurrentSkinPack = save.CurrentSkinPack;
    }
}
