using Engine;
using Shaftwell.Core;
using Shaftwell.Production;

namespace GameTests.Core;

/// <summary>Players of versions that kept everything in one record of the site.</summary>
public sealed class OldSaveTests : RestartTests
{
    private const string Good = """{"$type":"Stats+SaveData","globalLevel":9,"gems":7,"coins":1234}""";

    [Fact]
    public void NewestReadablePlayerGoesOnAndIsSavedBeforeHisOldRecordGoes()
    {
        Keep("SavingsV1v5v9SV38", """{"globalLevel":26,"coins":9}""");
        Keep("SavingsV1v5v7SV38", "{ half");
        Keep("SavingsV1v5v6SV37", Good);
        Keep("SavingsV1v5v5SV37", """{"globalLevel":26,"coins":8}""");
        Keep("Savings of my own", "a letter");

        using (var run = Start())
        {
            var player = run.Player;
            Assert.Equal((2, 1234, 7), (player.Level, player.Coins, player.Hard));
            Assert.Contains("main_tutorial", run.Get<ITutorialService>().GetTutorialData().TutorialIds);
            Assert.EndsWith("Dump { half ", Assert.Single(run.Errors));
        }

        var left = Directory.GetDirectories(Folder).Select(path => Path.GetFileName(path)).ToHashSet();
        Assert.Equal(["Savings of my own", "UnreadableV1v5v7SV38"], left);

        // Nobody said goodbye to the first game: it might as well have been killed.
        using var next = Start();
        Assert.Equal(1234, next.Player.Coins);
        Assert.Empty(next.Errors);
    }

    [Fact]
    public void WhoHasAPresentWaitingNeedsNoLessonAboutIt()
    {
        Keep("SavingsV1v5v6SV37", Good);
        Write(new() { Level = 2, Soft = 1 });
        Write("dailybonus.data", """{"DaysInRow":1,"LastDay":1}""");
        using var run = Start();
        Assert.Equal(
            ["main_tutorial", "daily_bonus_tutorial", "gems_tutorial"],
            run.Get<ITutorialService>().GetTutorialData().TutorialIds);
    }

    [Theory]
    [InlineData("1.10.0", "1.9.9", 1)]
    [InlineData("1.5.7", "1.5.7", 0)]
    [InlineData("1.5", "1.5.0", -1)]
    public void VersionsCompareFieldByField(string first, string second, int result)
    {
        using var run = new GameRun(Folder);
        Assert.Equal(result, AppVersion.Compare(first, second));
        Assert.Equal("V1v5v8SV38", AppVersion.ConvertForSaves("1.5.8"));
    }

    [Fact]
    public void TutorialsThatWereMarkedOneByOneAreTakenOver()
    {
        using (var host = new Host(new HostOptions { DataFolder = Folder }))
        {
            host.Preferences.SetInt("tutorial_done_main_tutorial", 1);
            host.Preferences.SetInt("tutorial_done_gems_tutorial", 1);
            host.Preferences.SetInt("tutorial_done_tiers_tutorial", 0);
            host.Preferences.Flush();
        }

        using var run = Start();
        Assert.Equal(["main_tutorial", "gems_tutorial"], run.Get<ITutorialService>().GetTutorialData().TutorialIds);
        Assert.False(run.Host.Preferences.Has("tutorial_done_gems_tutorial"));

        // A game that is killed now has lost none of them.
        Assert.Equal(["main_tutorial", "gems_tutorial"], SaveService.Peek<TutorialData>("TutorialSave.data")?.TutorialIds);
    }

    [Theory]
    [InlineData("""{"tierLevelKeys":[2],"tierLevelValues":[3]}""", 3)]
    [InlineData("{ half", 2)]
    public void TiersThatWereKeptAmongThePreferencesAreTakenOver(string record, int tier)
    {
        using (var host = new Host(new HostOptions { DataFolder = Folder }))
        {
            host.Preferences.SetString("tiersData", record);
            host.Preferences.Flush();
        }

        Write("tiers.data", """{"tierLevelKeys":[2],"tierLevelValues":[2]}""");
        using var run = Start();
        Assert.Equal(tier, run.Get<TiersModel>().GetTierLevel(UpgradeGroups.GoldMine));
        Assert.Equal(tier == 2, run.Host.Preferences.Has("tiersData"));
        Assert.Equal(tier == 2, run.Errors.Any(static error => error.StartsWith("Couldn't load TEMPTierManager.SaveData.")));

        // A game that is killed now has lost none of them.
        Assert.Equal(tier, TiersModel.PeekTier(UpgradeGroups.GoldMine));
    }

    private void Keep(string name, string record)
    {
        Directory.CreateDirectory(PathOf(name));
        File.WriteAllText(Path.Combine(Folder, name, "StatsSaveData.txt"), record);
    }

    private GameRun Start() => new GameRun(Folder, hasSite: true).Play(5.5);
}
