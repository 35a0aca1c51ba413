using Engine.Assets;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <inheritdoc cref="ISkinPackService"/>
public sealed class SkinPackService(SkinPackModel skinPackModel) : Model, ISkinPackService
{
    private readonly HashSet<Template> wanted = [];

    [PostConstruct]
    public void FollowModel() => skinPackModel.Update.Add(Update.Raise);

    public bool BuyNewSkinPack(SkinPackName skin)
    {
        if (IsPurchased(skin))
        {
            return false;
        }

        skinPackModel.BoughtSkins.Add(skin);
        return true;
    }

    public bool IsPurchased(SkinPackName skin) => skinPackModel.BoughtSkins.Contains(skin);

    public Template GetModel(Template defaultModel)
    {
        wanted.Add(defaultModel);
        return skinPackModel.GetSkinnedModel(defaultModel, skinPackModel.CurrentSkinPack);
    }

    /// <summary>What to show in place of a picture just now.</summary>
    public Sprite GetSprite(Sprite defaultSprite) => skinPackModel.GetSkinnedSprite(defaultSprite, skinPackModel.CurrentSkinPack);

    /// <summary>
    /// Draws beside the game what the site has shown so far, as it looks now. Whoever asks for it afterwards gets it at
    /// once, as long as somebody holds what was drawn.
    /// </summary>
    public Task<SceneObject[]> Prepare()
    {
        var models = wanted.Select(model => skinPackModel.GetSkinnedModel(model, skinPackModel.CurrentSkinPack));
        return Task.WhenAll(models.Select(model => Host.Current.Background.Run(model.Create)));
    }

    public void ActivateSkinPack(SkinPackName skinPack) => skinPackModel.CurrentSkinPack = skinPack;

    /// <summary>Like <see cref="ActivateSkinPack"/>, but quiet if the site looks like that already.</summary>
    public void ChangeSkin(SkinPackName skin)
    {
        if (skin != skinPackModel.CurrentSkinPack)
        {
            ActivateSkinPack(skin);
        }
    }

    public SkinPackSettingsSave GetSaves() => new(skinPackModel.CurrentSkinPack, [.. skinPackModel.BoughtSkins]);

    public void Restore(SkinPackSettingsSave save)
    {
        // Whoever hears of the change may ask what the player owns.
        skinPackModel.BoughtSkins = [.. save.BoughtSkins];
        skinPackModel.CurrentSkinPack = save.CurrentSkinPack;
    }
}
