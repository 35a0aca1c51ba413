using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>Reads to which address players write.</summary>
public sealed class LoadMailSupportConfigCommand() : LoadDocumentCommand<MailSupportConfigRaw>("mail_support")
{
    [Inject]
    public MailSupportModel MailSupportModel { get; set; } = null!;

    protected override void Take(MailSupportConfigRaw document) => MailSupportModel.Mail = document.Mail;
}

public sealed class MailSupportConfigRaw
{
    public string Mail { get; set; } = "";
}
