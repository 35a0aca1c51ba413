using Shaftwell.Core;

namespace Shaftwell.Scene;

/// <summary>
/// Tells the packs what there is to wear, and lets the site change its look behind a flurry of snow, so that nobody has
/// to wait for it or sees half of it.
/// </summary>
public sealed class SkinPackManager : View
{
    private SkinPackName shown;
    private bool isChanging;

    [Inject] public SkinPackModel Model { get; set; } = null!;
    [Inject] public SkinPackService Service { get; set; } = null!;
    [Inject] public DynamicEnvironmentModel SeasonModel { get; set; } = null!;
    [Inject] public ChangeSkinPackSignal ChangePackSignal { get; set; } = null!;
    [Inject] public AppStateModel AppState { get; set; } = null!;

    protected override void Wake()
    {
        var usual = SkinPackSo.Usual;

        foreach (var model in usual.Models)
        {
            Model.AddReference(model);
        }

        foreach (var sprite in usual.SpritesList)
        {
            Model.AddSprite(sprite);
        }

        foreach (var pack in SkinPackSo.All.Skip(1))
        {
            AddSkins(usual, pack);
        }

        shown = Model.CurrentSkinPack;
        Follow(Model.Update, _ => ChangedSkin());
    }

    private void AddSkins(SkinPackSo usual, SkinPackSo pack)
    {
        foreach (var (model, variant) in usual.Models.Zip(pack.Models))
        {
            Model.AddSkin(model, variant);
        }

        foreach (var (sprite, variant) in usual.SpritesList.Zip(pack.SpritesList))
        {
            Model.AddSpriteSkin(sprite, variant);
        }
    }

    private void ChangedSkin()
    {
        if (!AppState.IsInitialized)
        {
            // Behind the loading screen the site is painted already. What looks the same need not be made anew.
            if (shown != Model.CurrentSkinPack)
            {
                shown = Model.CurrentSkinPack;
                ChangePackSignal.Dispatch();
            }
        }
        else if (!isChanging)
        {
            StartRoutine(Change());
        }
    }

    private IEnumerator<Wait> Change()
    {
        isChanging = true;
        var snow = Snowstorm.Begin();
        SkinPackName chosen;
        Task<SceneObject[]> models;

        do
        {
            chosen = Model.CurrentSkinPack;
            SeasonModel.UpdateSeason();
            var land = EnvironmentControlView.Prepare((Season)SeasonModel.GetSeason());
            models = Service.Prepare();
            yield return Wait.Until(() => snow.IsThick && land.IsCompleted && models.IsCompleted);
        }
        while (chosen != Model.CurrentSkinPack); // The player may think better of it meanwhile.

        isChanging = false;
        ChangePackSignal.Dispatch();

        // From now on the site holds what was drawn for it.
        GC.KeepAlive(models);
        snow.Pass();
    }
}
