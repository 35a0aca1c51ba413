using Shaftwell.Core;

namespace Shaftwell.Rewards;

/// <summary>Reports where gems and goods come from and where they go.</summary>
public sealed class EconomyAnalyticsService
{
    public void SendHCEarn(double amount, object? category, object? subcategory) =>
        Send("hc_earn", amount, category, subcategory);

    public void SendHCSpent(double amount, object? category, object? subcategory) =>
        Send("hc_spent", amount, category, subcategory);

    public void SendItemEarn(IInventoryItem item, double amount, object? category, object? subcategory) =>
        Send("item_earn", item, amount, category, subcategory);

    public void SendItemSpent(IInventoryItem item, double amount, object? category, object? subcategory) =>
        Send("item_spent", item, amount, category, subcategory);

    public void SendDailyBonus(object? subcategory) =>
        SessionEventManager.OnEvent("daily_bonus", new Dictionary<string, object> { ["day"] = subcategory ?? "" });

    private static void Send(string eventId, double amount, object? category, object? subcategory) =>
        SessionEventManager.OnEvent(eventId, new Dictionary<string, object>
        {
            ["amount"] = amount,
            ["category"] = category ?? "",
            ["subcategory"] = subcategory ?? "",
        });

    private static void Send(string eventId, IInventoryItem item, double amount, object? category, object? subcategory) =>
        SessionEventManager.OnEvent(eventId, new Dictionary<string, object>
        {
            ["type_item"] = item.Id,
            ["balance_item"] = item.Amount,
            ["amount_item"] = amount,
            ["category_id"] = category ?? "",
            ["subcategory_id"] = subcategory ?? "",
        });
}
