namespace Shaftwell.Ui;

/// <summary>Full windows rise a little and fade in.</summary>
public sealed class GameWindowManager : WindowManager
{
    private const double Duration = 0.15;

    private static readonly Vector2 Below = new(0, -100);

    public override WindowLayers WindowLayer => WindowLayers.Window;

    protected override Animation Appear(BaseWindow window)
    {
        var place = window.Element.Offset;
        window.Element.Offset = place + Below;
        window.Element.Alpha = 0;
        window.Element.AnimateAlpha(1).Over(Duration);
        return window.Element.AnimateOffset(place).Over(Duration);
    }

    protected override Animation Leave(BaseWindow window)
    {
        window.Element.AnimateAlpha(0).Over(Duration);
        return window.Element.AnimateOffset(window.Element.Offset + Below).Over(Duration);
    }
}
