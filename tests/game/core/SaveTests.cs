using Engine.Log;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace GameTests.Core;

public sealed class SaveTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void EverythingComesBack()
    {
        using (var run = Start())
        {
            run.Get<IMiningPlayerModel>().Coins = 1234;
            run.Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.GoldMineExcavator)!.Level = 5;
            run.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Bought = true;
            run.Host.Quit();
        }

        // Whoever leaves while the game still loads loses nothing.
        using (var run = new GameRun(folder, hasSite: true))
        {
            run.Play(2);
            run.Host.Quit();
        }

        using var next = Start();
        Assert.Equal(1234, next.Get<IMiningPlayerModel>().Coins);
        Assert.Equal(5, next.Get<EnvironmentModel>().GetLevel(UpgradeTypes.GoldMineExcavator));
        Assert.True(next.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Bought);
        Assert.Empty(next.Errors);
    }

    [Fact]
    public void UnreadableFilesAreNamedAndKeptAndTheGameStarts()
    {
        using (var run = Start())
        {
            run.Host.Quit();
        }

        var files = Directory.GetFiles(folder).Concat(Directory.GetDirectories(folder).SelectMany(Directory.GetFiles))
            .Where(file => new FileInfo(file).Length > 0)
            .ToList();
        Assert.Contains(files, file => file.EndsWith("game.data"));

        foreach (var file in files)
        {
            var good = File.ReadAllText(file);

            foreach (var bad in new[] { "", good[..(good.Length / 2)], "\0\u0001garbage", "[[1, 2], \"x\"]", "null" })
            {
                File.WriteAllText(file, bad);
                using var run = Start();
                Assert.Contains(run.Lines, line => line.Text.StartsWith("59/59 "));
                Assert.Contains(run.Lines, line => line.Level != LogLevel.Info && line.Text.Contains(Path.GetFileName(file)));
                Assert.Equal(bad, File.ReadAllText(file + ".unreadable"));
                File.WriteAllText(file, good);
            }
        }
    }

    [Fact]
    public void PurchasesOfOneFrameAreAnnouncedOnceAndWrittenOnce()
    {
        using var run = Start();
        var units = run.Get<EnvironmentModel>();
        var announcements = new List<string>();
        units.Update.Add(announcements.Add);
        var path = Path.Combine(folder, "game.data");
        var before = File.Exists(path) ? File.GetLastWriteTimeUtc(path) : default;

        units.GetUnitModel(UpgradeTypes.GoldMineExcavator)!.Buy(true);
        units.GetUnitModel(UpgradeTypes.GoldMineLargeMine)!.Buy(true);
        Assert.Equal(before, File.Exists(path) ? File.GetLastWriteTimeUtc(path) : default);
        run.Play(0.05);
        Assert.Equal(["level"], announcements);
        Assert.NotEqual(before, File.GetLastWriteTimeUtc(path));
    }

    [Fact]
    public void NothingIsPaidForWhatTheDiskCouldNotKeep()
    {
        using var run = Start();
        run.Play(0.1);
        var paid = File.ReadAllText(PathOf("player.save"));
        var obstacle = Directory.CreateDirectory(PathOf("game.data.new"));

        Assert.True(run.Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.GoldMineLargeMine)!.Buy(true));
        run.Play(1);
        Assert.Equal(paid, File.ReadAllText(PathOf("player.save")));
        Assert.Contains("game.data could not be written", Assert.Single(run.Errors));

        obstacle.Delete();
        run.Play(6);
        Assert.NotEqual(paid, File.ReadAllText(PathOf("player.save")));
        Assert.Single(run.Errors);
    }

    [Fact]
    public void LanguageThatCannotBeKeptHoldsNoCoinsUp()
    {
        using var run = Start();
        Directory.CreateDirectory(PathOf("Localization.data.new"));
        run.Get<LocalizationService>().Update.Raise("");
        run.Get<IMiningPlayerModel>().Coins = 88;
        run.Play(0.1);
        Assert.Contains(":88,", File.ReadAllText(PathOf("player.save")));
        Assert.Contains("Localization.data could not be written", Assert.Single(run.Errors));
    }

    [Fact]
    public void GameCanBePlayedWhereNothingCanBeWritten()
    {
        File.WriteAllText(PathOf("file"), "");
        using var run = new GameRun(PathOf("file/data"), hasSite: true);
        run.Play(5.5);
        Assert.Contains(run.Lines, line => line.Text.StartsWith("59/59 "));
        Assert.All(run.Errors, error => Assert.Contains("could not be written", error));
    }

    [Fact]
    public void GamesSideBySideKnowNothingOfEachOther()
    {
        using var other = new GameRun();
        using (var run = Start())
        {
            other.Play(5.5);
            run.Get<IMiningPlayerModel>().Coins = 77;
            run.Play(0.1);
            other.Play(0.1);
            Assert.Equal(5000, other.Get<IMiningPlayerModel>().Coins);
        }

        using var next = Start();
        Assert.Equal(77, next.Get<IMiningPlayerModel>().Coins);
    }

    private string PathOf(string name) => Path.Combine(folder, name);

    private GameRun Start()
    {
        var run = new GameRun(folder, hasSite: true);
        run.Play(5.5);
        return run;
    }
}
