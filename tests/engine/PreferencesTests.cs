using Engine;
using Engine.Log;
using Engine.Storage;

namespace EngineTests;

public sealed class PreferencesTests : IDisposable
{
    private readonly TestHost test = new();

    private string PathOfFile => Path.Combine(test.Host.DataFolder, "preferences.json");

    public void Dispose() => test.Dispose();

    [Fact]
    public void ValuesStayAndKeepTheirType()
    {
        test.Host.Preferences.SetInt("launches", 3);
        test.Host.Preferences.SetString("name", "Ada");
        test.Host.Preferences.SetInt("old", 1);
        test.Host.Preferences.Delete("old");
        test.Step();

        var again = ReadAgain();
        Assert.Equal((3, "Ada"), (again.GetInt("launches"), again.GetString("name")));
        Assert.Equal((7, "none"), (again.GetInt("name", 7), again.GetString("launches", "none")));
        Assert.True(again.Has("name"));
        Assert.False(again.Has("old"));
    }

    [Fact]
    public void UnreadableFileIsKeptAsideAndReported()
    {
        File.WriteAllText(PathOfFile, "{ half");

        // A window asks for its place where no game runs yet.
        var sound = 0;
        var window = new Thread(() => sound = test.Host.Preferences.GetInt("sound", 1));
        window.Start();
        window.Join();
        Assert.Equal(1, sound);
        Assert.Single(test.Lines, line => line.Level == LogLevel.Error);
        Assert.Equal("{ half", File.ReadAllText(PathOfFile + ".unreadable"));

        test.Host.Preferences.SetInt("sound", 0);
        test.Host.Preferences.Flush();
        Assert.Equal(0, ReadAgain().GetInt("sound", 1));
    }

    [Fact]
    public void FailedWriteIsReportedAndPlayGoesOn()
    {
        Directory.CreateDirectory(PathOfFile + ".new");
        test.Host.Preferences.SetInt("sound", 0);
        test.Step(3);
        Assert.Single(test.Lines, line => line.Level == LogLevel.Error);
        Assert.Equal(0, test.Host.Preferences.GetInt("sound", 1));
    }

    private Preferences ReadAgain() =>
        new Host(new HostOptions { DataFolder = test.Host.DataFolder }).Preferences;
}
