using Shaftwell.Core;

namespace Shaftwell.Returning;

/// <summary>Reports what becomes of the guests.</summary>
public sealed class VIPBonusAnalytics(VIPBonusService service, GuestOffer offer)
{
    private const string Type = "vip_type";
    private const int WithFilm = 2;
    private const int WithoutFilm = 1;

    public void Begin()
    {
        service.OnHelicopterFlyInComplete.Add(() => SessionEventManager.OnEvent("vip_ready"));
        offer.OnPopUpShow.Add(ReportOpen);
        offer.OnPopUpClosed.Add(ReportResult);
    }

    private static void ReportOpen(PopUpTrigger trigger) => SessionEventManager.OnEvent("vip_open", new Dictionary<string, object>
    {
        ["path"] = trigger == PopUpTrigger.Button ? "vip_icon" : "helico",
        [Type] = WithFilm,
    });

    private static void ReportResult(PopUpResult result)
    {
        if (result == PopUpResult.Cancel)
        {
            SessionEventManager.OnEvent("vip_close");
        }
        else if (result != PopUpResult.RVFree)
        {
            var type = result == PopUpResult.Free ? WithoutFilm : WithFilm;
            SessionEventManager.OnEvent("vip_taken", new Dictionary<string, object> { [Type] = type });
        }
    }
}
