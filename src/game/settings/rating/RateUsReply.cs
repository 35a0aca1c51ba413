using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Settings;

/// <summary>
/// Answers the player's stars: many lead to the store, few ones to a mail in which he can tell what is wrong. Where there is
/// neither, he is thanked.
/// </summary>
public sealed class RateUsReply(
    IGeneralConfig generalConfig,
    MailSupportModel mailSupportModel,
    SendSupportMailSignal sendSupportMailSignal,
    OpenWindowSignal openWindowSignal)
{
    /// <summary>Leads to the store's page. No store rates within the game, so this is the way for everybody.</summary>
    /// <param name="forceRedirect">Whether he has asked for that page and not given any stars.</param>
    public void ShowStore(bool forceRedirect)
    {
        if (generalConfig.StorePageURI.Length > 0)
        {
            Host.Current.Links.Open(generalConfig.StorePage);
        }
        else if (!forceRedirect)
        {
            Thank();
        }
    }

    public void AskWhatIsWrong()
    {
        if (mailSupportModel.IsThere)
        {
            sendSupportMailSignal.Dispatch();
        }
        else
        {
            Thank();
        }
    }

    private void Thank() => openWindowSignal.Dispatch<AlertView>(options: new AlertOptions
    {
        Message = Localization.GetTranslation("rate_us_thanks"),
        Picture = Icons.Star,
        StayDuration = 2,
    });
}
