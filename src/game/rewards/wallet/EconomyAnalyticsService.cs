using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Services;

namespace Shaftwell.Rewards;

/// <summary>
/// Reports where gems and goods come from and where they go, and what the player has each time he comes back to the game.
/// Before <see cref="Init"/> it is silent, so that loading a game reports nothing.
/// </summary>
public sealed class EconomyAnalyticsService(
    EnvironmentModel environment,
    IMiningPlayerModel playerModel,
    IStaffCollectionModel staffCollectionModel,
    SoftCurrencyIncomeModel softCurrencyIncomeModel,
    ITimeService timeService,
    AppEventsProvider appEvents,
    CoroutineProvider coroutineProvider,
    IInventory inventory)
{
    /// <summary>What has happened meanwhile is booked by then.</summary>
    private const double PauseBeforeSnapshot = 0.3;

    /// <summary>What the log wants to know about gems.</summary>
    private static readonly HashSet<RewardCategory> GemCategories =
    [
        RewardCategory.booster,
        RewardCategory.dailyBonus,
        RewardCategory.Gacha,
        RewardCategory.IAP,
        RewardCategory.Mission,
        RewardCategory.PrestigeCurrency,
        RewardCategory.Rankup,
        RewardCategory.TrueMiner,
        RewardCategory.RV,
    ];

    private bool isInitialized;

    public void Init()
    {
        if (isInitialized)
        {
            return;
        }

        isInitialized = true;
        appEvents.FocusEvent.Add(hasFocus =>
        {
            if (hasFocus)
            {
                coroutineProvider.StartCoroutine(SendSnapshotLater());
            }
        });
    }

    public void SendHCEarn(double amount, object? category, object? subcategory)
    {
        SendHC("hc_earn", amount, category, subcategory);
        SendDailyBonus(category, subcategory);
    }

    public void SendHCSpent(double amount, object? category, object? subcategory) =>
        SendHC("hc_spent", amount, category, subcategory);

    public void SendItemEarn(IInventoryItem item, double amount, object? category, object? subcategory)
    {
        SendItem("item_earn", item, amount, category, subcategory);
        SendDailyBonus(category, subcategory);
    }

    public void SendItemSpent(IInventoryItem item, double amount, object? category, object? subcategory) =>
        SendItem("item_spent", item, amount, category, subcategory);

    public void SendPlayerSnapshot() => Send("player_snapshot", new Dictionary<string, object>
    {
        ["rank"] = playerModel.Level,
        ["balance_sc"] = playerModel.Coins,
        ["balance_hc"] = playerModel.Hard,
        ["balance_pc"] = playerModel.PrestigeCurrency,
        ["nb_upgrades"] = environment.GetTotalUnitLevelAll(),
        ["nb_manager"] = staffCollectionModel.StaffList.Sum(person => person.CardsCurrent),

        // Boosters can't be kept for later.
        ["nb_boosters"] = 0,
        ["current_earnings"] = softCurrencyIncomeModel.IncomePerMinute,
        ["offline_time"] = timeService.TotalOfflineTime,
        ["is_spender"] = Payer.HasPaid,
        ["txn_count"] = Payer.PurchaseCount,
        ["rv_count"] = SessionEventManager.GetEventCount("ad_rewarded_shown"),
        ["nb_ff"] = Count<FastForwardInventoryItem>(),
        ["nb_chests"] = Count<ChestInventoryItem>(),
    });

    private int Count<T>()
        where T : IInventoryItem => (int)inventory.Items.OfType<T>().Sum(item => item.Amount);

    private IEnumerator<Wait> SendSnapshotLater()
    {
        yield return Wait.RealSeconds(PauseBeforeSnapshot);
        SendPlayerSnapshot();
    }

    private void SendHC(string eventId, double amount, object? category, object? subcategory)
    {
        if (category is RewardCategory known && GemCategories.Contains(known))
        {
            Send(eventId, new Dictionary<string, object>
            {
                ["is_spender"] = Payer.HasPaid,
                ["balance_hc"] = playerModel.Hard,
                ["amount_hc"] = amount,
                ["category_id"] = known,
                ["subcategory_id"] = subcategory ?? "",
            });
        }
    }

    /// <summary>Whatever a present of the day has brought also tells on which day it came.</summary>
    private void SendDailyBonus(object? category, object? daysInRow)
    {
        if (category is RewardCategory.dailyBonus)
        {
            Send("daily_bonus_collected", new Dictionary<string, object> { ["day"] = daysInRow ?? "" });
        }
    }

    private void SendItem(string eventId, IInventoryItem item, double amount, object? category, object? subcategory) =>
        Send(eventId, new Dictionary<string, object>
        {
            ["type_item"] = item.Id,
            ["balance_item"] = item.Amount,
            ["amount_item"] = amount,
            ["category_id"] = category ?? "",
            ["subcategory_id"] = subcategory ?? "",
        });

    private void Send(string eventId, Dictionary<string, object> parameters)
    {
        if (isInitialized)
        {
            SessionEventManager.OnEvent(eventId, parameters);
        }
    }
}
