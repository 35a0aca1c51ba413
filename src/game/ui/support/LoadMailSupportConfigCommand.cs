using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>Reads to which address players write.</summary>
public sealed class LoadMailSupportConfigCommand(MailSupportModel mailSupportModel)
    : LoadDocumentCommand<MailSupportConfigRaw>("mail_support")
{
    protected override void Take(MailSupportConfigRaw document) => mailSupportModel.Mail = document.Mail;
}

public sealed class MailSupportConfigRaw
{
    public string Mail { get; set; } = "";
}
