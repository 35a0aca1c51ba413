namespace Shaftwell.Scene;

/// <summary>Shows a picture as it looks in the present pack.</summary>
public sealed class SkinPackImageSwitcher(Image target) : SkinPackSwitcher
{
    private readonly Sprite defaultSprite = target.Sprite!;

    [Inject] public SkinPackService Service { get; set; } = null!;

    protected override void ChangeSkin() => target.Sprite = Service.GetSprite(defaultSprite);
}
