namespace Engine.Storage;

/// <summary>
/// Brings changed texts to the disk while the game goes on. Those of a frame go together, in the order of the frames; while the
/// disk is busy they gather.
/// </summary>
/// <param name="host">Whose time it is.</param>
/// <param name="disk">Tells when it wants to rest.</param>
/// <param name="writer">Writes them.</param>
/// <param name="files">What they say now.</param>
internal sealed class WriteQueue(Host host, Disk disk, FileWriter writer, IReadOnlyDictionary<string, StoredFile> files)
{
    private const double PauseAfterFailure = 5;
    private const double LongestWithoutCopy = 60;

    private readonly HashSet<string> changed = [];
    private bool hasNews;
    private Task<HashSet<string>>? writing;
    private double nextAttempt;
    private double nextCopy;

    /// <summary>Whether something did not get to the disk the last time.</summary>
    public bool IsFailing { get; private set; }

    /// <summary>Notes that the text of a file is not on the disk yet.</summary>
    public void Add(string name)
    {
        changed.Add(name);
        hasNews = true;
    }

    public void Remove(string name) => changed.Remove(name);

    public void Clear() => changed.Clear();

    /// <summary>Sends what has changed to the disk, unless that is still busy.</summary>
    public void Send()
    {
        if (disk.IsResting || writing is { IsCompleted: false })
        {
            return;
        }

        Settle();

        if (changed.Count > 0 && (hasNews || host.Clock.RealTime >= nextAttempt))
        {
            writing = host.Background.Run(Prepare());
        }
    }

    /// <summary>Returns when everything is on the disk, or can't get there now.</summary>
    public void Finish()
    {
        Settle();

        if (changed.Count > 0)
        {
            writing = Task.FromResult(Prepare()());
            Settle();
        }
    }

    /// <summary>Waits for what is on its way, and remembers what did not get there.</summary>
    public void Settle()
    {
        if (writing?.GetAwaiter().GetResult() is { } left)
        {
            changed.UnionWith(left);
            IsFailing = left.Count > 0;
            nextAttempt = host.Clock.RealTime + PauseAfterFailure;
            writing = null;
        }
    }

    /// <summary>Takes the texts as they are now, for another thread to write them.</summary>
    private Func<HashSet<string>> Prepare()
    {
        HashSet<string> names = [.. changed];
        changed.Clear();
        hasNews = false;
        var now = host.Clock.RealTime;

        if (names.Count == 1 && !writer.IsUnfinished && now < nextCopy)
        {
            var (name, text) = (names.First(), files[names.First()].Good!);
            return () => writer.Write(name, text.Value) ? [] : names;
        }

        nextCopy = now + LongestWithoutCopy;
        var good = files.Where(static file => file.Value.Good != null).ToArray();
        return () => writer.Write(new FileWriter.Copy(
            names, good.ToDictionary(static file => file.Key, static file => file.Value.Good!.Value)));
    }
}
