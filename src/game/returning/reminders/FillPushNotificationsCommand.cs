using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Shaftwell.Core;
using Shaftwell.Services;
using Wicker.Services;

namespace Shaftwell.Returning;

/// <summary>Makes the reminders that the documents name.</summary>
public sealed class FillPushNotificationsCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public PushNotificationService PushNotificationService { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("PushNotificationService.data", PushNotificationService.GetSaves, PushNotificationService.InitializeFromSavings)
            .When(PushNotificationService.Update);

        if (!RemoteConfig.TryGet<PushConfigs>("push_notifications", out var config))
        {
            return;
        }

        PushNotificationService.SetConfig(config);

        foreach (var push in config.Notifications)
        {
            if (Create(config.ChannelID, push) is { } notification)
            {
                PushNotificationService.Add(notification);
            }
            else
            {
                Journal.Warning($"PUSH NOTIFICATIONS: There is no a class for push with id: {push.Id}");
            }
        }

        PushNotificationService.Validate();
    }

    private static PushNotification? Create(string channelID, PushConfigs.Push push) => push.Id switch
    {
        "DailyBonus" => new DailyBonusNotification(channelID, push),
        "FreeChest" => new FreeChestNotification(channelID, push),
        "WelcomeBonus" => new WelcomeBackBonusNotification(channelID, push),
        _ => null,
    };
}
