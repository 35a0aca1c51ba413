using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Reports who looks at the statistics, and at what.</summary>
public sealed class StatisticAnalyticsService(IMiningPlayerModel playerModel)
{
    public void SendWindowOpenEvent() => SessionEventManager.OnEvent("statpanel_enter", Describe());

    public void SendStatTabClicked(string tabName)
    {
        var figures = Describe();
        figures["target_tab"] = tabName;
        SessionEventManager.OnEvent("statpanel_tab", figures);
    }

    private Dictionary<string, object> Describe() => new()
    {
        ["rank"] = playerModel.Level,
        ["balance_hc"] = playerModel.Hard,
        ["is_spender"] = Payer.HasPaid,
        ["prestige_progress"] = playerModel.Experience - playerModel.ExpLow,
    };
}
