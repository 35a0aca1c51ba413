using Shaftwell.Scene;

namespace Shaftwell.Attic;

/// <summary>Lets the button beside it put a look on the site and take it off again, whoever has bought it.</summary>
public sealed class SkinPackShopItem : View
{
    [Inject] public SkinPackService Service { get; set; } = null!;
    [Inject] public SkinPackModel Model { get; set; } = null!;

    public SkinPackName Skin { get; init; } = SkinPackName.Christmas;

    protected override void Start() => Follow(SceneObject.Get<Button>()?.Clicked, OnSwitchButtonClick);

    private void OnSwitchButtonClick() =>
        Service.ChangeSkin(Model.CurrentSkinPack == Skin ? SkinPackName.Default : Skin);
}
