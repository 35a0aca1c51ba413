using Engine.Input;
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>
/// Goes on clicking the button beside it for as long as that is held, ever faster. So that a list does not scroll away
/// below the finger, it keeps drags for itself. A finger that comes back to it begins anew.
/// </summary>
public sealed class UiHoldRepetitiveNotifier : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IDrag
{
    private Button? button;

    public SWUIButtonHoldRepetitiveConfigs Configs { get; set; } = SWUISettings.Def.DefaultButtonRepetitiveConfigs;

    public void PointerDown(Pointer pointer) => RestartHoldProcessingCoroutine(pointer);

    public void PointerUp(Pointer pointer) => StopRoutines();

    public void PointerEnter(Pointer pointer)
    {
        if (button?.State == ControlState.Pressed)
        {
            RestartHoldProcessingCoroutine(pointer);
        }
    }

    public void PointerExit(Pointer pointer) => StopRoutines();

    public void Drag(Pointer pointer)
    {
    }

    protected override void Wake()
    {
        button = SceneObject.Get<Button>();

        if (button == null)
        {
            Journal.Error("Cant be used without button.");
        }
    }

    protected override void SwitchedOff() => StopRoutines();

    private void RestartHoldProcessingCoroutine(Pointer pointer)
    {
        StopRoutines();
        StartRoutine(HoldingProcessing(pointer));
    }

    private IEnumerator<Wait> HoldingProcessing(Pointer pointer)
    {
        var clock = Host.Current.Clock;
        var pressed = clock.Time;
        var latest = pressed;

        while (true)
        {
            // What a click changes is told at the end of its frame, so the next one comes when all know of it.
            yield return Wait.NextFrame;

            if (button is not { IsUsable: true })
            {
                yield break;
            }

            var pause = latest == pressed ? Configs.StartFromSecond : Configs.DelayAt(latest - pressed);
            pause = Math.Max(pause, (button as SWUIButton)?.Resistance?.Invoke() ?? 0);

            if (clock.Time > latest + pause)
            {
                // On a slow machine it keeps its pace as well as frames allow, and never makes up for what it missed.
                latest = Math.Max(latest + pause, clock.Time - clock.Delta);

                if (!Configs.ClicksWhenLetGo)
                {
                    pointer.ForgoClick();
                }

                button.Click();
                HapticFeedback.TriggerLightImpact();
            }
        }
    }
}
