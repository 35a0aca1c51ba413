using Shaftwell.Core;
using Shaftwell.Services;

namespace Shaftwell.Returning;

/// <summary>Makes the reminders that the documents name.</summary>
public sealed class FillPushNotificationsCommand(SaveService saves, PushNotificationService pushNotificationService)
    : LoadDocumentCommand<PushConfigs>("push_notifications")
{
    public override void Execute()
    {
        saves.Keep("PushNotificationService.data", pushNotificationService.GetSaves, pushNotificationService.InitializeFromSavings)
            .When(pushNotificationService.Update);
        base.Execute();
    }

    protected override void Take(PushConfigs document)
    {
        pushNotificationService.SetConfig(document);

        foreach (var push in document.Notifications)
        {
            if (Create(document.ChannelID, push) is { } notification)
            {
                pushNotificationService.Add(notification);
            }
            else
            {
                Journal.Warning($"PUSH NOTIFICATIONS: There is no a class for push with id: {push.Id}");
            }
        }

        pushNotificationService.Validate();
    }

    private static PushNotification? Create(string channelID, PushConfigs.Push push) => push.Id switch
    {
        "DailyBonus" => new DailyBonusNotification(channelID, push),
        "FreeChest" => new FreeChestNotification(channelID, push),
        "WelcomeBonus" => new WelcomeBackBonusNotification(channelID, push),
        _ => null,
    };
}
