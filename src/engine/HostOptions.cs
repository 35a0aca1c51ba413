using Engine.Device;
using Engine.Storage;
using Engine.Time;

namespace Engine;

/// <summary>What a host takes from outside: folders, time, chance and threads.</summary>
public sealed class HostOptions
{
    public required string DataFolder { get; init; }

    public int Seed { get; init; }

    /// <summary>The device's date when the game starts; from there it moves with the steps.</summary>
    public DateTime StartUtc { get; init; } = new(2027, 1, 4, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>The device's own clock. Without it the date moves with the steps alone, which makes runs repeatable.</summary>
    public Func<DateTime>? UtcNow { get; init; }

    /// <summary>Where the player's clock hangs.</summary>
    public TimeZoneInfo TimeZone { get; init; } = TimeZoneInfo.Utc;

    public IBackground Background { get; init; } = new InlineBackground();

    public Disk Disk { get; init; } = new();

    /// <summary>Tells whether the device is connected to a network.</summary>
    public Func<bool> IsOnline { get; init; } = static () => true;

    public IHaptics Haptics { get; init; } = new NoHaptics();

    public Links Links { get; init; } = new NotedLinks();

    public INoticeDesk NoticeDesk { get; init; } = new NotedNotices();

    public IWeb Web { get; init; } = new NoWeb();

    /// <summary>The language that the player's system speaks, such as "de-AT".</summary>
    public string SystemLanguage { get; init; } = "en";
}
