namespace Shaftwell.Ui;

/// <summary>Shows notices above everything else, and lets no tap through while something outside the game works for the player.</summary>
public sealed class SystemWindowManager : WindowManager
{
    private bool isWaiting;

    [Inject] public OutsideWorkSignal OutsideWorkSignal { get; set; } = null!;

    public override WindowLayers WindowLayer => WindowLayers.System;

    protected override void Wake()
    {
        base.Wake();
        Follow(OutsideWorkSignal, WaitForOutside);
    }

    /// <summary>A notice that goes meanwhile must not let the player reach the game behind a store.</summary>
    protected override void Shade(bool isOn) => base.Shade(isOn || isWaiting);

    private void WaitForOutside(bool isBusy)
    {
        isWaiting = isBusy;
        Shade(isBusy);
    }
}
