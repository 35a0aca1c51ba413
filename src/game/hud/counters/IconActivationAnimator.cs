namespace Shaftwell.Hud;

/// <summary>Lets something that the player has just earned spring up in its place.</summary>
public sealed class IconActivationAnimator : Component
{
    private Element Icon => (Element)SceneObject;

    public void Show()
    {
        Icon.IsInLayout = true;
        Icon.Alpha = 0;
        Icon.Scale = Vector3.Zero;
        Icon.AnimateAlpha(1).Over(0.25);
        Icon.AnimateScale(1).Over(0.5).With(Ease.OutBack);
    }

    public void Hide() => Icon.IsInLayout = false;

    protected override void SwitchedOn() => Show();

    protected override void SwitchedOff() => Hide();
}
