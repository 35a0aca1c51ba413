namespace Shaftwell.Ui;

/// <summary>
/// Popups spring up. Those that stand in rays come and go quicker: their light must not outlive the shade behind it. Those as
/// wide as the screen spring less far, and don't swell before they go, or their titles and crosses would leave it.
/// </summary>
public sealed class PopupWindowManager : WindowManager
{
    public override WindowLayers WindowLayer => WindowLayers.Popup;

    protected override Animation Appear(BaseWindow window) =>
        window.Element.GetBelow<WindowFrame>() is { } frame && (IsInRays(window) || IsWide(frame))
            ? frame.AnimateScale(1).From(new Vector3(0.7f)).Over(0.32).With(Ease.OutBack)
            : base.Appear(window);

    protected override Animation Leave(BaseWindow window)
    {
        if (IsInRays(window))
        {
            return window.Element.AnimateAlpha(0).Over(0.14);
        }

        return window.Element.GetBelow<WindowFrame>() is { } frame && IsWide(frame)
            ? window.Element.AnimateScale(new Vector3(0, 0, 1)).Over(AnimationDuration).With(Ease.InQuad)
            : base.Leave(window);
    }

    private static bool IsWide(WindowFrame frame) => frame.Width >= WindowFrame.UsualWidth;

    private static bool IsInRays(BaseWindow window) => window.Element.GetBelow<Rays>() != null;
}
