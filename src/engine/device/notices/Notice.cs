namespace Engine.Device;

/// <summary>A short text that the desktop shows beside whatever the player is doing.</summary>
/// <param name="Channel">The kind of notices to which it belongs.</param>
/// <param name="Title">A word or two.</param>
/// <param name="Text">One sentence.</param>
/// <param name="SmallIcon">The name of the picture that stands for the game.</param>
/// <param name="LargeIcon">The name of the picture that shows what it is about.</param>
/// <param name="Accent">For desktops that colour their notices; so far we know none that does.</param>
/// <param name="At">When it comes. Without a moment, the interval decides.</param>
/// <param name="Every">Comes again each time so much has gone by.</param>
public sealed record Notice(
    string Channel,
    string Title,
    string Text,
    string SmallIcon,
    string LargeIcon,
    Colour Accent,
    DateTimeOffset? At = null,
    TimeSpan? Every = null);

/// <summary>What all notices of one kind have in common.</summary>
public sealed record NoticeChannel(string Id, string Name, string Description, Importance Importance);

/// <summary>How much a notice may disturb.</summary>
public enum Importance
{
    None = 0,
    Low = 2,
    Default = 3,
    High = 4,
}
