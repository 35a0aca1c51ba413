using System.Text.RegularExpressions;
using Engine.Log;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace GameTests.Core;

/// <summary>Whatever has happened to the files of a player, he goes on where he was.</summary>
public sealed class DamagedSaveTests : RestartTests
{
    [Fact]
    public void EverythingComesBack()
    {
        using (var run = Start())
        {
            Fill(run);
            run.Host.Quit();
        }

        // Whoever leaves while the game still loads loses nothing.
        using (var run = new GameRun(Folder, hasSite: true))
        {
            run.Play(2);
            run.Host.Quit();
        }

        using var next = Start();
        AssertFilled(next);
        Assert.Empty(next.Errors);
    }

    [Theory]
    [InlineData("half")]
    [InlineData("")]
    [InlineData("\0\u0001garbage")]
    [InlineData("[[1, 2], \"x\"]")]
    [InlineData("null")]
    [InlineData("{}", "building|preferences|running_boosters")] // may be as empty as that
    [InlineData("""{"a":{"b":[1]}}""")]
    [InlineData(":NaN", "copy")]
    [InlineData(":1e400", "copy")]
    [InlineData(":-7", "copy|prestige|preferences|OfflineService|TimeData|Stats")]
    public void DamagedFilesAreNamedAndReplacedByTheirCopies(string damage, string sound = "^$")
    {
        using (var run = Start())
        {
            Fill(run);
            run.Host.Quit();
        }

        foreach (var file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories))
        {
            var good = File.ReadAllText(file);
            var bad = damage == "half" ? good[..(good.Length / 2)]
                : damage.StartsWith(':') ? Regex.Replace(good, @":\s*\d[\d.E+]*", damage)
                : damage;

            if (bad == good || good.Length == 0 || Regex.IsMatch(file, sound))
            {
                continue;
            }

            File.WriteAllText(file, bad);

            using (var run = Start())
            {
                AssertFilled(run);
                Assert.True(run.Lines.Exists(line => line.Level != LogLevel.Info && line.Text.Contains(file)), file);
                Assert.Equal(bad, File.ReadAllText(file + ".unreadable"));
            }

            File.WriteAllText(file, good);
        }
    }

    private static void Fill(GameRun run)
    {
        run.Player.Coins = 1234;
        run.Unit(UpgradeTypes.GoldMineExcavator).Level = 5;
        run.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Bought = true;
        run.Get<ILocalizationModel>().Language = "German";
        run.Get<ILocalizationModel>().IsGetFromOS = false;
        run.Host.Preferences.SetInt("choice", 3);
    }

    private static void AssertFilled(GameRun run)
    {
        Assert.Equal(1234, run.Player.Coins);
        Assert.Equal(5, run.Get<EnvironmentModel>().GetLevel(UpgradeTypes.GoldMineExcavator));
        Assert.True(run.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Bought);
        Assert.Equal("German", run.Get<ILocalizationModel>().Language);
        Assert.Equal(3, run.Host.Preferences.GetInt("choice"));
    }

    private GameRun Start() => new GameRun(Folder, hasSite: true).Play(5.5);
}
