using Engine.Assets;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>Which looks the player owns, which one he has chosen, and what everything looks like in it.</summary>
public sealed class SkinPackModel : Model
{
    private readonly SkinVariants<Template> models = new();
    private readonly SkinVariants<Sprite> sprites = new();

    public SkinPackName CurrentSkinPack
    {
        get;
        set
        {
            field = value;
            Update.Raise("");
        }
    }

    public List<SkinPackName> BoughtSkins { get; set; } = [SkinPackName.Default];

    /// <summary>Lets a model have variants.</summary>
    public void AddReference(Template model) => models.Add(model);

    /// <summary>Adds the variant of the next pack.</summary>
    public void AddSkin(Template model, Template variant) => models.Add(model, variant);

    /// <summary>The same for a picture.</summary>
    public void AddSprite(Sprite sprite) => sprites.Add(sprite);

    /// <inheritdoc cref="AddSkin"/>
    public void AddSpriteSkin(Sprite sprite, Sprite variant) => sprites.Add(sprite, variant);

    public Template GetSkinnedModel(Template model, SkinPackName pack) => models.Get(model, pack);

    public Sprite GetSkinnedSprite(Sprite sprite, SkinPackName pack) => sprites.Get(sprite, pack);
}
