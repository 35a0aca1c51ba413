using Engine;
using Engine.Log;

namespace EngineTests;

/// <summary>A host in a folder of its own, with its log lines kept.</summary>
public sealed class TestHost : IDisposable
{
    private readonly Host.Scope scope;

    /// <param name="giveOptions">Gets the folder, and says what else the host takes from outside.</param>
    public TestHost(Func<string, HostOptions>? giveOptions = null)
    {
        var folder = Directory.CreateTempSubdirectory("engine").FullName;
        Host = new Host(giveOptions?.Invoke(folder) ?? new HostOptions { DataFolder = folder });
        Host.Logged += Lines.Add;
        scope = Host.Enter();
    }

    public Host Host { get; }

    public List<LogLine> Lines { get; } = [];

    public void Step(int frames = 1, double seconds = 0.02)
    {
        for (var i = 0; i < frames; i++)
        {
            Host.Step(seconds);
        }
    }

    public void Play(double seconds)
    {
        for (var played = 0.0; played < seconds; played += 0.02)
        {
            Host.Step(0.02);
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        scope.Dispose();
        Directory.Delete(Host.DataFolder, true);
    }
}
