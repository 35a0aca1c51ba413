using Contexts.Commands;

namespace Shaftwell.Ui;

/// <summary>Begins a mail to us and leaves a report beside the saves. Without a network the player is told why nothing happens.</summary>
public sealed class SubmitMailSupportCommand(
    MailSupportModel mailSupportModel,
    MailSupportService mailSupportService,
    UserReportModel userReportModel,
    OpenWindowSignal openWindowSignal)
    : Command
{
    private const string Subject = "Shaftwell Co. Support Request";

    public override void Execute()
    {
        if (!Host.Current.IsOnline)
        {
            openWindowSignal.Dispatch<AlertView>(
                options: new AlertOptions { Message = Localization.GetTranslation("network_error_overlay_message") });
            mailSupportModel.MessageSent.Raise(false);
            return;
        }

        if (userReportModel.IsOn)
        {
            Report();
        }

        _ = Write(new MailData(mailSupportModel.Mail, Subject, mailSupportModel.GetBody()));
    }

    /// <summary>Thanks the player, who has the mail before him; without a mail program he can write to us from elsewhere.</summary>
    private async Task Write(MailData mail)
    {
        var isTaken = await mailSupportService.SendMessage(mail);
        mailSupportModel.MessageSent.Raise(false);
        openWindowSignal.Dispatch(isTaken
            ? OpenWindowRequest.For<ReportResultView>(QueueOptions.ForceQueued)
            : OpenWindowRequest.For<MailAddressView>(QueueOptions.ForceQueued));
    }

    private void Report() => new UserReport
    {
        Summary = mailSupportModel.FittedDeviceId,
        Dimensions = { ["Category"] = "Email" },
        Fields = { ["Category"] = "Email", ["FullDeviceID"] = mailSupportModel.DefaultDeviceId },
    }.Save();
}
