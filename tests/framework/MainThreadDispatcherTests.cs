using Engine;
using Engine.Scene;
using Wicker.Services;

namespace FrameworkTests;

public sealed class MainThreadDispatcherTests
{
    [Fact]
    public void ForeignThreadsReachTheFirstGameThatLivesAndItsOwnThreadsTheirGame()
    {
        var done = new List<string>();
        RunOutside(() => MainThreadDispatcher.Enqueue(() => done.Add($"early {Host.Current.DataFolder}")));

        var first = Begin("first");

        using (var second = Begin("second"))
        {
            RunOutside(() => MainThreadDispatcher.Enqueue(() => done.Add($"foreign {Host.Current.DataFolder}")));

            using (second.Enter())
            {
                MainThreadDispatcher.Enqueue(() => done.Add($"own {Host.Current.DataFolder}"));
            }

            Step(second);
            Assert.Equal(["own second"], done);
            Step(first);
            Assert.Equal(["own second", "early first", "foreign first"], done);

            first.Dispose();
            RunOutside(() => MainThreadDispatcher.Enqueue(() => done.Add($"left {Host.Current.DataFolder}")));
            Step(second);
            Assert.Equal("left second", done[^1]);
        }

        using var next = Begin("next");
        RunOutside(() => MainThreadDispatcher.Enqueue(() => done.Add($"later {Host.Current.DataFolder}")));
        Step(next);
        Assert.Equal("later next", done[^1]);
    }

    private static Host Begin(string name)
    {
        var host = new Host(new HostOptions { DataFolder = name });
        host.Scene.Add(new SceneObject("root") { new MainThreadDispatcher() });
        return host;
    }

    private static void Step(Host host)
    {
        host.Step(0.02);
        host.Step(0.02);
    }

    private static void RunOutside(Action work)
    {
        var thread = new Thread(() => work());
        thread.Start();
        thread.Join();
    }
}
