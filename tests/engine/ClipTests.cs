using Engine.Motion;
using Engine.Scene;

namespace EngineTests;

public sealed class ClipTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> calls = [];
    private readonly ClipPlayer player;
    private readonly SceneObject arm = new("arm");

    public ClipTests()
    {
        player = new ClipPlayer
        {
            Clips =
            [
                new Clip("Rest", 1, _ => arm.Yaw = 0) { Repeats = true },
                new Clip("Load", 2, second => arm.Yaw = second * 10)
                {
                    StartsOn = "LoadRocks",
                    Repeats = true,
                    Moments = [(2, "over"), (1.5, "emptied"), (0.5, "grabbed")],
                },
                new Clip("Wave", 1, second => arm.Position = new(second, 0, 0)) { Layer = 1, StartsOn = "Wave" },
            ],
        };

        foreach (var moment in (string[])["grabbed", "emptied", "over"])
        {
            player.On(moment).Add(() => calls.Add(moment));
        }

        test.Host.Scene.Add(new SceneObject("excavator") { arm, player });
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void SwitchStartsAClipThatComesToItsEndWhenItTurnsOff()
    {
        Assert.True(player.IsPlaying("Rest"));
        player.Signal("LoadRocks", true);
        test.Step(50);
        Assert.Equal(10, arm.Yaw, 0.1f);
        Assert.Equal(["grabbed"], calls);

        player.Signal("LoadRocks", false);
        test.Step(25);
        Assert.Equal(15, arm.Yaw, 0.1f);
        test.Step(30);
        Assert.False(player.IsPlaying("Load"));
        Assert.Equal(20, arm.Yaw, 0.1f);
        Assert.Equal(["grabbed", "emptied", "over"], calls);
    }

    [Fact]
    public void NoMomentIsSkippedAtHighSpeed()
    {
        player.Speed = 200;
        player.Signal("LoadRocks", true);
        test.Step();
        Assert.Equal(["grabbed", "emptied", "over", "grabbed", "emptied", "over"], calls[..6]);
    }

    [Fact]
    public void ClipCanBeStartedAgainFromItsOwnEnd()
    {
        player.On("over").Add(() => player.Play("Load", 0.5f));
        player.Play("Load");
        test.Step(99);
        Assert.Equal(["grabbed", "emptied"], calls);
        test.Step(3);
        Assert.Equal(["grabbed", "emptied", "over"], calls);
        Assert.InRange(arm.Yaw, 10, 10.5f);
        test.Step(30);
        Assert.Equal("emptied", calls[^1]);
    }

    [Fact]
    public void LayersPlaySideBySideAndAnUnknownClipIsReported()
    {
        player.Trigger("Wave");
        player.Play("Load");
        test.Step(25);
        Assert.Equal((5, 0.5f), (MathF.Round(arm.Yaw), MathF.Round(arm.Position.X, 2)));

        player.Play("Dance");
        Assert.Contains("\"excavator\" has no clip \"Dance\"", Assert.Single(test.Lines).Text);
    }
}
