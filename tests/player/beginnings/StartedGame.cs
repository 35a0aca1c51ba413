using Engine;
using Shaftwell;
using Shaftwell.Production;

namespace Player;

/// <summary>A new game without lessons, as soon as it has started. It plays in a data folder of its own, which goes with it.</summary>
public sealed class StartedGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("game").FullName;
    private readonly Host.Scope scope;
    private readonly double frame;

    /// <param name="frame">How many seconds pass from one frame to the next.</param>
    /// <param name="hasSite">Whether there is a site, and not only its numbers.</param>
    /// <param name="mines">What the player has bought already.</param>
    public StartedGame(double frame, bool hasSite = true, IEnumerable<UpgradeGroups>? mines = null)
    {
        this.frame = frame;

        if (mines != null)
        {
            OwnedMines.Write(folder, mines);
        }

        Host = new Host(new HostOptions { DataFolder = folder });
        scope = Host.Enter();
        Root = Game.Begin(Host, hasSite, skipsLessons: true);
        Complaints = Root.Load(frame);
    }

    public Host Host { get; }

    public GameRoot Root { get; }

    /// <summary>What the start-up found wrong.</summary>
    public IReadOnlyList<string> Complaints { get; }

    public T Get<T>()
        where T : class => Root.Get<T>();

    public void Step() => Host.Step(frame);

    public void Play(double seconds)
    {
        for (var end = Host.Clock.Time + seconds; Host.Clock.Time < end;)
        {
            Step();
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        scope.Dispose();
        Directory.Delete(folder, true);
    }
}
