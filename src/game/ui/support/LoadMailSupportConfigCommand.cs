using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Ui;

/// <summary>Reads to which address players write.</summary>
public sealed class LoadMailSupportConfigCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public MailSupportModel MailSupportModel { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGet<MailSupportConfigRaw>("mail_support", out var config))
        {
            MailSupportModel.Mail = config.Mail;
        }
    }
}

public sealed class MailSupportConfigRaw
{
    public string Mail { get; set; } = "";
}
