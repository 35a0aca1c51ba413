using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Reports who looks at the statistics, and at what.</summary>
public sealed class StatisticAnalyticsService
{
    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    public void SendWindowOpenEvent() => SessionEventManager.OnEvent("statpanel_enter", Describe());

    public void SendStatTabClicked(string tabName)
    {
        var figures = Describe();
        figures["target_tab"] = tabName;
        SessionEventManager.OnEvent("statpanel_tab", figures);
    }

    private Dictionary<string, object> Describe() => new()
    {
        ["rank"] = PlayerModel.Level,
        ["balance_hc"] = PlayerModel.Hard,
        ["is_spender"] = Payer.PurchaseCount > 0,
        ["prestige_progress"] = PlayerModel.Experience - PlayerModel.ExpLow,
    };
}
