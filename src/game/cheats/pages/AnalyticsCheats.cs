using Shaftwell.Returning;
using Shaftwell.Services;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>What the game tells others, and reminders to look at.</summary>
[CheatClass("Analytics"), CheatSortingOrder(350)]
public sealed class AnalyticsCheats
{
    private readonly Event purchaseEventToggled = new();

    [Inject] public CheatsModel CheatsModel { get; set; } = null!;
    [Inject] public PushNotificationService PushNotificationService { get; set; } = null!;

    [Attribution, CheatMethod("af_purchase_toggle", "Send af_purchase event", CheatMethodTypes.Toggle)]
    [CheatDependencies("af_purchase_get", "af_purchase_listen")]
    public void FlipPurchaseEvent()
    {
        CheatsModel.IsAFPurchaseEventEnabled = !CheatsModel.IsAFPurchaseEventEnabled;
        purchaseEventToggled.Raise();
    }

    [Attribution, CheatMethod("af_purchase_get", "", DataGetter), HideCheatView]
    public bool SendsPurchaseEvent() => CheatsModel.IsAFPurchaseEventEnabled;

    [Attribution, CheatMethod("af_purchase_listen", "", Listener)]
    public void ListenPurchaseEvent(Action callback, bool isOn) => purchaseEventToggled.Listen(callback, isOn);

    [PushNotifications, CheatMethod("schedule_push_notifications", "Schedule Push Notifications", Operation)]
    [CheatColorScheme(CheatColorSchemes.BlueAndWhite)]
    public void ScheduleNotifications()
    {
        PushNotification?[] notifications =
        [
            PushNotificationService.Get<WelcomeBackBonusNotification>(),
            PushNotificationService.Get<DailyBonusNotification>(),
            PushNotificationService.Get<FreeChestNotification>(),
        ];
        Array.ForEach(notifications, static notification => notification?.ScheduleCheat());
        Array.ForEach(notifications, static notification => notification?.ScheduleCheatOnPause());
    }

    private sealed class Attribution() : CheatGroup("attribution", "Attribution");

    private sealed class PushNotifications() : CheatGroup("push_notifications", "Push Notifications");
}
