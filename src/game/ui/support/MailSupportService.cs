namespace Shaftwell.Ui;

/// <summary>A mail that the player finishes and sends.</summary>
public sealed record MailData(string Mail, string Subject, string Body);

/// <summary>Hands mails over to the player's own mail program.</summary>
public sealed class MailSupportService
{
    /// <returns>Whether there is a mail program.</returns>
    public Task<bool> SendMessage(MailData data)
    {
        // Mail programs want to see where the address has its middle.
        var address = Uri.EscapeDataString(data.Mail).Replace("%40", "@");
        var subject = Uri.EscapeDataString(data.Subject);
        var body = Uri.EscapeDataString(data.Body.ReplaceLineEndings("\r\n"));
        return Host.Current.Links.Open($"mailto:{address}?subject={subject}&body={body}");
    }
}
