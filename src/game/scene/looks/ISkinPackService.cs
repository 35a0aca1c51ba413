using Engine.Assets;

namespace Shaftwell.Scene;

/// <summary>Changes the look of the whole site.</summary>
public interface ISkinPackService
{
    /// <returns>Whether the player didn't own it before.</returns>
    bool BuyNewSkinPack(SkinPackName skin);

    bool IsPurchased(SkinPackName skin);

    /// <summary>What to show in place of a model just now.</summary>
    Template GetModel(Template defaultModel);

    void ActivateSkinPack(SkinPackName skinPack);
}
