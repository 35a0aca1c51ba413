using Shaftwell.Ui;

namespace Shaftwell.Services;

/// <summary>The document "push_notifications": of what the player is reminded, and in which words.</summary>
public sealed class PushConfigs
{
    /// <summary>The part of the texts in which all reminders stand.</summary>
    public const string Texts = "Push notifications/";

    public Push[] Notifications { get; init; } = [];

    public string ChannelID { get; init; } = "";

    public string ChannelName { get; init; } = "";

    public string ChannelDescription { get; init; } = "";

    /// <summary>One reminder, with several sentences to choose from.</summary>
    public sealed class Push
    {
        public string Id { get; init; } = "";

        public string Title { get; init; } = "";

        public string[] Descriptions { get; init; } = [];

        public string SmallIcon { get; init; } = "";

        public string LargeIcon { get; init; } = "";

        public string GetTitle() => Localization.GetTranslation(Texts + Title);

        public string GetDescription() =>
            Localization.GetTranslation(Texts + Descriptions[Host.Current.Random.Next(Descriptions.Length)]);
    }
}
