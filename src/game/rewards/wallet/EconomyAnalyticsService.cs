using Shaftwell.Core;

namespace Shaftwell.Rewards;

/// <summary>Reports where gems come from and what they are spent on.</summary>
public sealed class EconomyAnalyticsService
{
    public void SendHCEarn(double amount, object? category, object? subcategory) =>
        Send("hc_earn", amount, category, subcategory);

    public void SendHCSpent(double amount, object? category, object? subcategory) =>
        Send("hc_spent", amount, category, subcategory);

    public void SendDailyBonus(object? subcategory) =>
        SessionEventManager.OnEvent("daily_bonus", new Dictionary<string, object> { ["day"] = subcategory ?? "" });

    private static void Send(string eventId, double amount, object? category, object? subcategory) =>
        SessionEventManager.OnEvent(eventId, new Dictionary<string, object>
        {
            ["amount"] = amount,
            ["category"] = category ?? "",
            ["subcategory"] = subcategory ?? "",
        });
}
