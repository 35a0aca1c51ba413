using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>Where players write to when they need help, and what we must know to help them.</summary>
public sealed class MailSupportModel
{
    private const int LongestDeviceId = 27;

    /// <summary>The address of the document "mail_support". Without one nobody is asked to write.</summary>
    public string Mail { get; set; } = "";

    public bool IsThere => Mail.Length > 0;

    public string DefaultDeviceId { get; } = Host.Current.Device.UniqueIdentifier;

    /// <summary>The identifier, short enough to be read out.</summary>
    public string FittedDeviceId => DefaultDeviceId[..Math.Min(LongestDeviceId, DefaultDeviceId.Length)];

    /// <summary>Raised with false when a mail has been prepared, whatever came of it.</summary>
    public Event<bool> MessageSent { get; } = new();

    /// <summary>The end of the mail. Above it the player writes.</summary>
    public string GetBody()
    {
        var device = Host.Current.Device;
        return $"""

            _________________________________________________
            {Localization.GetTranslation("support_text_letter")}

            User ID: {FittedDeviceId}
            Platform: {device.Platform}
            Version OS: {device.OperatingSystem}
            Device: {device.Model}
            Game Version: {AppVersion.Version}

            """;
    }
}
