using Engine.Log;
using Shaftwell.Core;
using Wicker.Services;

namespace GameTests.Core;

public sealed class ConfigurationTests : IDisposable
{
    private readonly GameRun run = new();

    private IRemoteConfig Config => run.Get<IRemoteConfig>();

    public void Dispose() => run.Dispose();

    [Fact]
    public void FixedValuesStandAboveDefaults()
    {
        Config.SetDefault("speed", "1");
        Config.SetDefault("speed", "2");
        Assert.Equal(2, Config.Get<int>("speed"));

        Config.SetDefault("speed", "3", hardCode: true);
        Config.SetDefault("speed", "4");
        Assert.Equal(3, Config.Get<int>("speed"));
        Assert.ThrowsAny<ArgumentException>(() => Config.SetDefault("speed", "5", hardCode: true));
    }

    [Fact]
    public void ValuesAreWhatTheyAreAskedFor()
    {
        Config.SetDefault("part", "2.5");
        Config.SetDefault("list", "[1, 2]");
        Config.SetDefault("half", "[1, ");
        Assert.Equal(2.5f, Config.Get<float>("part"));
        Assert.False(Config.TryGet<int>("part", out _));
        Assert.True(Config.TryGet<List<int>>("list", out var list));
        Assert.Equal([1, 2], list);
        Assert.False(Config.TryGet<List<int>>("half", out _));
        Assert.False(Config.TryGet<string>("missing", out _));
        Assert.True(Config.TryGet<bool>("missing", out var missing) && !missing);
    }

    [Theory]
    [InlineData("99.0", 12, "is lower than")]
    [InlineData("abc", 59, "Couldn't parse min app version")]
    [InlineData("1.0", 59, "is validated")]
    public void OnlyVersionsThatAreTooOldAreHeldBack(string minimum, int lastStep, string said)
    {
        Config.SetDefault("min_app_version_android", minimum);
        run.Play(5.5);
        Assert.StartsWith($"{lastStep}/59", run.Lines.Last(line => line.Text.Contains("/59 ")).Text);
        Assert.Contains(run.Lines, line => line.Text.Contains(said));
        Assert.Equal(lastStep == 59, run.Get<AppStateModel>().IsInitialized);
        Assert.DoesNotContain(run.Lines, line => line.Level == LogLevel.Error);
    }
}
