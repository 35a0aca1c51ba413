using System.Text.Json.Serialization;
using Engine.Log;
using Engine.Storage;

namespace Engine.Device;

/// <summary>
/// Keeps notices until they are due. They come only while the game stands still: one that runs has better ways to say
/// something, and one that has ended cannot say anything.
/// </summary>
public sealed class NoticeBoard
{
    private const string FileName = "notices.json";

    private readonly Host host;
    private readonly INoticeDesk desk;
    private readonly Dictionary<string, NoticeChannel> channels = [];
    private readonly HashSet<int> shown = [];
    private Pinned pinned = new();
    private Notice? missed;

    internal NoticeBoard(Host host, INoticeDesk desk)
    {
        this.host = host;
        this.desk = desk;
        host.Files.Read(FileName, text => pinned = Json.Read<Pinned>(text) is { IsSound: true } read
            ? read
            : throw new InvalidDataException("It holds half a notice."));

        // What was due while no game ran would come too late.
        foreach (var (id, _) in pinned.Notices.Where(notice => notice.Value.At <= host.Clock.LocalNow).ToList())
        {
            pinned.Notices.Remove(id);
        }
    }

    /// <summary>Raised with each notice that came.</summary>
    public event Action<Notice>? Received;

    /// <summary>Those that are still to come, by their numbers.</summary>
    public IReadOnlyDictionary<int, Notice> Pending => pinned.Notices;

    public void Register(NoticeChannel channel) => channels[channel.Id] = channel;

    /// <summary>The last one that nothing on this desktop could show. Whoever asks tells the player himself.</summary>
    public Notice? TakeMissed() => Interlocked.Exchange(ref missed, null);

    /// <summary>Returns the notice's number. None is ever given twice.</summary>
    public int Send(Notice notice)
    {
        var id = pinned.NextId++;
        pinned.Notices[id] = notice with { At = notice.At ?? host.Clock.LocalNow + (notice.Every ?? TimeSpan.Zero) };
        Keep();
        return id;
    }

    /// <summary>Whoever comes back need not be reminded any more, nor look at what has reminded him.</summary>
    public void Cancel(int id)
    {
        if (pinned.Notices.Remove(id))
        {
            Keep();
        }

        if (shown.Remove(id))
        {
            desk.Withdraw(id);
        }
    }

    /// <summary>Shows what is due by now. After the computer has slept several of a kind may be, and one says enough.</summary>
    internal bool ShowDue()
    {
        var now = host.Clock.LocalNow;
        var due = pinned.Notices.Where(notice => notice.Value.At <= now).OrderBy(notice => notice.Value.At).ToList();

        foreach (var (id, notice) in due)
        {
            if (notice.Every is { } interval && interval > TimeSpan.Zero)
            {
                pinned.Notices[id] = notice with { At = now + interval };
            }
            else
            {
                pinned.Notices.Remove(id);
            }

            if (due.FindLast(other => other.Value.Title == notice.Title).Key == id)
            {
                Show(id, notice);
            }
        }

        if (due.Count > 0)
        {
            Keep();
        }

        return due.Count > 0;
    }

    private async void Show(int id, Notice notice)
    {
        if (!channels.TryGetValue(notice.Channel, out var channel))
        {
            Journal.Warning($"There is no channel \"{notice.Channel}\" for the notice \"{notice.Title}\".");
            return;
        }

        shown.Add(id);
        Received?.Invoke(notice);

        // The main thread rests with the game, and wants to know as soon as it goes on.
        if (!await desk.Show(id, notice, channel).ConfigureAwait(false))
        {
            missed = notice;
        }
    }

    private void Keep() => host.Files.Write(FileName, Json.Write(pinned));

    private sealed class Pinned
    {
        public int NextId { get; set; } = 1;

        public SortedDictionary<int, Notice> Notices { get; init; } = [];

        /// <summary>Whether all of them could be kept and shown. People can read this file, and so they change it.</summary>
        [JsonIgnore]
        public bool IsSound => Notices.Values.All(static notice =>
            notice is { Channel: not null, Title: not null, Text: not null, SmallIcon: not null, LargeIcon: not null });
    }
}
