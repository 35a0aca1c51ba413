using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Settings;

/// <summary>
/// Answers the player's stars: many lead to the store, few ones to a mail in which he can tell what is wrong. Where there is
/// neither, he is thanked.
/// </summary>
public sealed class RateUsReply
{
    [Inject] public IGeneralConfig GeneralConfig { get; set; } = null!;
    [Inject] public MailSupportModel MailSupportModel { get; set; } = null!;
    [Inject] public SendSupportMailSignal SendSupportMailSignal { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    /// <summary>Leads to the store's page. No store rates within the game, so this is the way for everybody.</summary>
    /// <param name="forceRedirect">Whether he has asked for that page and not given any stars.</param>
    public void ShowStore(bool forceRedirect)
    {
        if (GeneralConfig.StorePageURI.Length > 0)
        {
            Host.Current.Links.Open(GeneralConfig.StorePage);
        }
        else if (!forceRedirect)
        {
            Thank();
        }
    }

    public void AskWhatIsWrong()
    {
        if (MailSupportModel.IsThere)
        {
            SendSupportMailSignal.Dispatch();
        }
        else
        {
            Thank();
        }
    }

    private void Thank() => OpenWindowSignal.Dispatch<AlertView>(options: new AlertOptions
    {
        Message = Localization.GetTranslation("rate_us_thanks"),
        Picture = Icons.Star,
        StayDuration = 2,
    });
}
