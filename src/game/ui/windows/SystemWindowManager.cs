namespace Shaftwell.Ui;

/// <summary>Shows notices above everything else, and lets no tap through while something outside the game works for the player.</summary>
public sealed class SystemWindowManager : WindowManager
{
    private bool isWaiting;

    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public SendSupportMailSignal SendSupportMailSignal { get; set; } = null!;
    [Inject] public OutsideWorkSignal OutsideWorkSignal { get; set; } = null!;
    [Inject] public MailSupportModel MailSupportModel { get; set; } = null!;

    public override WindowLayers WindowLayer => WindowLayers.System;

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
}
