using Contexts.Commands;
using Contexts.Injection;
using Engine;

namespace Shaftwell.Ui;

/// <summary>Begins a mail to us and leaves a report beside the saves.</summary>
public sealed class SubmitMailSupportCommand : Command
{
    private const string Subject = "Shaftwell Co. Support Request";

    [Inject]
    public MailSupportModel MailSupportModel { get; set; } = null!;

    [Inject]
    public MailSupportService MailSupportService { get; set; } = null!;

    [Inject]
    public UserReportModel UserReportModel { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    public override void Execute()
    {
        if (Host.Current.IsOnline)
        {
            if (UserReportModel.IsOn)
            {
                Report();
            }

            _ = Write(new MailData(MailSupportModel.Mail, Subject, MailSupportModel.GetBody()));
        }

        MailSupportModel.MessageSent.Raise(false);
    }

    /// <summary>Thanks the player, who has the mail before him; without a mail program he can write to us from elsewhere.</summary>
    private async Task Write(MailData mail) => OpenWindowSignal.Dispatch(await MailSupportService.SendMessage(mail)
        ? OpenWindowRequest.For<ReportResultView>(QueueOptions.ForceQueued)
        : OpenWindowRequest.For<MailAddressView>(QueueOptions.ForceQueued));

    private void Report() => new UserReport
    {
        Summary = MailSupportModel.FittedDeviceId,
        Dimensions = { ["Category"] = "Email" },
        Fields = { ["Category"] = "Email", ["FullDeviceID"] = MailSupportModel.DefaultDeviceId },
    }.Save();
}
