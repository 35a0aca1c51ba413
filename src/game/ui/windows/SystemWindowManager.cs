using Engine.Input;
using Shaftwell.Core;
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>Shows notices above everything else, and answers the back key for all windows.</summary>
public sealed class SystemWindowManager : WindowManager, IUpdate, ICloseHandler
{
    /// <summary>Seconds after a press in which another one does not ask for the end of the game.</summary>
    private const double HastyPress = 0.4;

    /// <summary>The front-most window is closed first.</summary>
    private static readonly WindowLayers[] BackKeyOrder =
        [WindowLayers.Popup, WindowLayers.Window, WindowLayers.System];

    private double lastPress = double.NegativeInfinity;
    private bool isWaiting;

    [Inject] public AppStateModel AppState { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public CloseWindowSignal CloseWindowSignal { get; set; } = null!;
    [Inject] public SendSupportMailSignal SendSupportMailSignal { get; set; } = null!;
    [Inject] public OutsideWorkSignal OutsideWorkSignal { get; set; } = null!;
    [Inject] public MailSupportModel MailSupportModel { get; set; } = null!;

    public override WindowLayers WindowLayer => WindowLayers.System;

    public UpdateOrder Order => UpdateOrder.Input;

    public void Update()
    {
        if (Host.Current.Input.WasPressed(Key.Back))
        {
            GoBack();
        }
    }

    /// <summary>Who closes the window means it: he is asked only if he would lose something, and only once.</summary>
    public bool HoldsBack()
    {
        if (AppState.IsCovered || ExitWindow.FindLoss(TutorialService) == null
            || WindowService.IsOpening || WindowService.GetOpenWindow(WindowLayer) != null)
        {
            return false;
        }

        OpenWindowSignal.Dispatch<ExitWindow>();
        return true;
    }

    protected override void Wake()
    {
        base.Wake();
        Follow(SendSupportMailSignal, ExpectMail);
        Follow(MailSupportModel.MessageSent, WaitForOutside);
        Follow(OutsideWorkSignal, WaitForOutside);
    }

    /// <summary>A notice that goes meanwhile must not let the player reach the game behind a mail or a store.</summary>
    protected override void Shade(bool isOn) => base.Shade(isOn || isWaiting);

    /// <summary>Darkens the game until the mail is there, which takes a network.</summary>
    private void ExpectMail()
    {
        if (!Host.Current.IsOnline)
        {
            var options = new AlertOptions
            {
                Message = Localization.GetTranslation("network_error_overlay_message"),
            };
            OpenWindowSignal.Dispatch<AlertView>(options: options);
        }

        WaitForOutside(true);
    }

    private void WaitForOutside(bool isBusy)
    {
        isWaiting = isBusy;
        Shade(isBusy);
    }

    private void GoBack()
    {
        var now = Host.Current.Clock.RealTime;
        var isHasty = now - lastPress < HastyPress;
        lastPress = now;

        // Who presses while a window appears means none that he sees.
        if (WindowService.IsOpening)
        {
            return;
        }

        var window = TutorialService.IsRunning
            ? null
            : BackKeyOrder.Select(WindowService.GetOpenWindow).FirstOrDefault(open => open != null);

        if (window is { IsClosable: true, IsLeaving: false })
        {
            Sounds.Back.Play();
            CloseWindowSignal.Dispatch(window.WindowLayer);
        }
        else if (window == null && !isHasty)
        {
            OpenWindowSignal.Dispatch<ExitWindow>();
        }
    }
}
