using Shaftwell.Rewards;
using Shaftwell.Services;

namespace Shaftwell.Returning;

/// <summary>Reminds for a day of a free chest that waits or will be there soon.</summary>
public sealed class FreeChestNotification(string channelID, PushConfigs.Push config)
    : PushNotification(channelID, config, "Shaftwell.PushNotifications.Notifications.FreeChestNotification")
{
    private static readonly int[] LaterHours = [6, 12, 18, 24];

    [Inject] public IGameShopModel GameShopModel { get; set; } = null!;

    public override bool IsSuitsConditionsToSchedule => Service.WasSecondFreeChestOpened;

    public override void Schedule()
    {
        if (GameShopModel.GetById(ChestItem.FreeChest) is not ChestItem chest)
        {
            Journal.Info("Free chest is null.");
            return;
        }

        var now = Host.Current.Clock.LocalNow;
        var first = chest.IsActive ? now.AddHours(1) : now.AddSeconds(chest.TimeLeftToUnlock);
        ScheduleDate("_inTime", first);

        foreach (var hours in LaterHours)
        {
            ScheduleDate($"_in{hours}Hours", first.AddHours(hours));
        }
    }
}
