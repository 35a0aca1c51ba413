using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Scene;
using Engine.Time;
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>
/// Goes on clicking a button for as long as it is held, ever faster. So that a list does not scroll away below the
/// finger, it keeps drags for itself.
/// </summary>
public sealed class UiHoldRepetitiveNotifier(Button button)
    : Component, IPointerDown, IPointerUp, IPointerExit, IDrag
{
    private const double StartFromSecond = 1;
    private const double SpeedUpDuration = 4;
    private const double FirstDelay = 0.07;
    private const double LastDelay = 0.01;

    public void PointerDown(Pointer pointer)
    {
        StopRoutines();
        StartRoutine(ClickOn());
    }

    public void PointerUp(Pointer pointer) => StopRoutines();

    public void PointerExit(Pointer pointer) => StopRoutines();

    public void Drag(Pointer pointer)
    {
    }

    protected override void SwitchedOff() => StopRoutines();

    private IEnumerator<Wait> ClickOn()
    {
        var clock = Host.Current.Clock;
        var pressed = clock.Time;
        var next = pressed + StartFromSecond;

        while (true)
        {
            yield return Wait.EndOfFrame;

            if (!button.IsUsable)
            {
                yield break;
            }

            if (clock.Time > next)
            {
                var share = (clock.Time - pressed - StartFromSecond) / (SpeedUpDuration - StartFromSecond);
                next = clock.Time + double.Lerp(FirstDelay, LastDelay, Math.Min(1, share));
                button.Click();
                HapticFeedback.TriggerLightImpact();
            }
        }
    }
}
