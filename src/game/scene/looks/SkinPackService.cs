using Contexts.Injection;
using Engine;
using Engine.Assets;
using Engine.Canvas;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <inheritdoc cref="ISkinPackService"/>
public sealed class SkinPackService : Model, ISkinPackService
{
    private readonly HashSet<Template> wanted = [];

    [Inject]
    public SkinPackModel Model { get; set; } = null!;

    [PostConstruct]
    public void FollowModel() => Model.Update.Add(Update.Raise);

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

    public Template GetModel(Template defaultModel)
    {
        wanted.Add(defaultModel);
        return Model.GetSkinnedModel(defaultModel, Model.CurrentSkinPack);
    }

    /// <summary>What to show in place of a picture just now.</summary>
    public Sprite GetSprite(Sprite defaultSprite) => Model.GetSkinnedSprite(defaultSprite, Model.CurrentSkinPack);

    /// <summary>
    /// Draws beside the game what the site has shown so far, as it looks now. Whoever asks for it afterwards gets it at
    /// once.
    /// </summary>
    public Task Prepare()
    {
        var models = wanted.Select(model => Model.GetSkinnedModel(model, Model.CurrentSkinPack));
        return Task.WhenAll(models.Select(model => Host.Current.Background.Run(model.Create)));
    }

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
