using Contexts.Injection;
using Engine.Log;
using Shaftwell.Core;
using Shaftwell.Services;

namespace Shaftwell.Returning;

/// <summary>Makes the reminders that the documents name.</summary>
public sealed class FillPushNotificationsCommand() : LoadDocumentCommand<PushConfigs>("push_notifications")
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public PushNotificationService PushNotificationService { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("PushNotificationService.data", PushNotificationService.GetSaves, PushNotificationService.InitializeFromSavings)
            .When(PushNotificationService.Update);
        base.Execute();
    }

    protected override void Take(PushConfigs document)
    {
        PushNotificationService.SetConfig(document);

        foreach (var push in document.Notifications)
        {
            if (Create(document.ChannelID, push) is { } notification)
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
