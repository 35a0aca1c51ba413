using Engine.Scene;
using Shaftwell.Attic;
using Wicker.Services;

namespace GameTests.Attic;

/// <summary>The older way to values leads to those of the game.</summary>
public sealed class ConfigServiceTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ValuesAreReadOnceTheyAreThere(bool serviceComesFirst)
    {
        using var game = new GameRun();
        Component[] parts = [new CoreRemoteConfig(game.Get<IRemoteConfig>()), new ConfigManager()];

        foreach (var part in serviceComesFirst ? parts : parts.Reverse())
        {
            game.Host.Scene.Add(new SceneObject { part });
            game.Play(0.1);
        }

        Assert.Single(game.Lines, line => line.Text == "config_test_int 1");
        var service = RemoteConfig.Live!;
        Assert.True(service.TryGetValue("config_test_float", out double number) && number == 1);
        Assert.True(service.TryGetValue("config_test_string", out string? text) && text == "default local string");
        Assert.True(service.TryGetValue("nothing", out bool isSet) && !isSet);
        Assert.True(service.TryGetValue("config_test_string", out int noNumber) && noNumber == 0);
        Assert.False(service.TryGetValue("config_test_int", out DateTime _));
        Assert.Empty(game.Errors);
    }
}
