using Engine.Storage;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Services;

/// <summary>
/// Knows which privacy law holds for the player, asks him if it wants that, and remembers his consent for good.
/// </summary>
public sealed class GDPRManager(IPGeolocationRequest request, IGeneralConfig config)
{
    private const string OldAgreement = "sdkbundle_gdpr_agreement";
    private const string Agreement = "sdkbundle_consent_agreement";
    private const string LawName = "consent_law_name";
    private const string NotLookedUp = " ";

    /// <summary>In front of the windows and the guide, and behind the question whether to leave the game.</summary>
    private const int PopupOrder = WindowStage.SystemOrder - 10;

    /// <summary>Raised once, when it is known whether the player must be asked; unknown if nobody can tell.</summary>
    public Event<GDPRState> GeolocRequestComplete { get; } = new();

    /// <summary>The player has just consented.</summary>
    public Event GrantGDPRConsent { get; } = new();

    public GDPRState UserState { get; private set; } = GDPRState.UNKNOWN;

    /// <summary>Whether the law wants the player to be asked, and he has not answered yet.</summary>
    public bool ShouldAskConsent => UserState == GDPRState.NONCONSENTED;

    /// <summary>Whether nobody could tell the law.</summary>
    public bool IsStatusUnknown => UserState == GDPRState.UNKNOWN;

    /// <summary>Whether the law of California holds, which has a wording of its own.</summary>
    public bool IsCCPA => GetUserLaw() == "CCPA";

    private static Preferences Preferences => Host.Current.Preferences;

    public void LaunchConsentManager()
    {
        if (Preferences.GetBool(OldAgreement) || Preferences.GetBool(Agreement))
        {
            UserState = GDPRState.CONSENTED;
            GeolocRequestComplete.Raise(UserState);
        }
        else
        {
            _ = CheckLaw();
        }
    }

    /// <summary>Asks the player. There is no way past the question but an answer.</summary>
    public void ShowGDPR()
    {
        var layer = new CanvasLayer("Consent") { Order = PopupOrder };
        var popup = new GDPRController(IsCCPA, config.PrivacyPolicyURL)
        {
            Validated = () =>
            {
                layer.Destroy();
                GrantConsent();
            },
        };
        layer.Add(popup);
        Host.Current.Scene.Add(layer);
        Preferences.SetBool(InstallationReports.Asked, true);
    }

    private static string GetUserLaw() => Preferences.GetString(LawName, NotLookedUp);

    /// <summary>The law is looked up once. An answer that is none is not kept, so that the next start asks again.</summary>
    private async Task CheckLaw()
    {
        SetUserState(GetUserLaw());

        if (IsStatusUnknown)
        {
            var law = await request.GeolocateUser();
            SetUserState(law);

            if (!IsStatusUnknown)
            {
                Preferences.SetString(LawName, law!);
            }
        }

        Journal.Info($"ConsentManager: userState -> {UserState}");
        GeolocRequestComplete.Raise(UserState);
    }

    private void SetUserState(string? law) => UserState = law switch
    {
        "GDPR" or "CCPA" => GDPRState.NONCONSENTED,
        "NONE" => GDPRState.NOTCONCERNED,
        _ => GDPRState.UNKNOWN,
    };

    private void GrantConsent()
    {
        Preferences.SetBool(Agreement, true);
        UserState = GDPRState.CONSENTED;
        GrantGDPRConsent.Raise();
        Preferences.SetString(InstallationReports.Answered, "Accepted");
        Preferences.SetString(InstallationReports.Consent, "NONE");
    }
}
