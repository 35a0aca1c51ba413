using Shaftwell.Scene;

namespace Shaftwell.Settings;

/// <summary>Lets the player put a look of the site on and off. It is there for who owns one.</summary>
public sealed class SkinPackSwitcherView(SkinPackName skin) : View
{
    [Inject] public ISkinPackService Service { get; set; } = null!;
    [Inject] public SkinPackModel Model { get; set; } = null!;
    [Inject] public ISkinPackAnalytics AnalyticsService { get; set; } = null!;

    protected override void Start()
    {
        var option = (SettingsOption)SceneObject;
        option.Active = Service.IsPurchased(skin);
        option.IsOn = Model.CurrentSkinPack == skin;
        option.Control.Changed.Add(Switch);
    }

    private void Switch(bool isOn)
    {
        Service.ActivateSkinPack(isOn ? skin : SkinPackName.Default);
        AnalyticsService.ActivatedSkinPack(skin, isOn);
    }
}
