using Engine.Assets;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>Which looks the player owns, which one the site wears, and what each model looks like in it.</summary>
public sealed class SkinPackModel : Model
{
    private readonly Dictionary<Template, List<Template>> models = [];
    private SkinPackName currentSkinPack;

    public SkinPackName CurrentSkinPack
    {
        get => currentSkinPack;
        set
        {
            currentSkinPack = value;
            Update.Raise("");
        }
    }

    public List<SkinPackName> BoughtSkins { get; set; } = [SkinPackName.Default];

    /// <summary>Lets a model have variants.</summary>
    public void AddReference(Template model) => models.TryAdd(model, [model]);

    /// <summary>Adds the variant of the next pack.</summary>
    public void AddSkin(Template model, Template variant) => models.GetValueOrDefault(model)?.Add(variant);

    /// <summary>The model as it looks in a pack; where the pack has none, as usual.</summary>
    public Template GetSkinnedModel(Template model, SkinPackName pack)
    {
        var variants = models.GetValueOrDefault(model);
        return variants != null && (int)pack < variants.Count ? variants[(int)pack] : model;
    }
}
