using Engine;
using Shaftwell;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Settings;
using Shaftwell.Ui;

namespace GameTests.Ui;

public sealed class LanguageTests : RestartTests
{
    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("zh-TW", "Chinese Traditional")]
    [InlineData("zh", "Chinese Simplified")]
    [InlineData("zh-Hans-HK", "Chinese Simplified")]
    [InlineData("pt-PT", "Portuguese (Brazil)")]
    [InlineData("fi", "English")]
    [InlineData("kok-IN", "English")]
    public void SystemsLanguageFindsTheOneThatFitsBest(string code, string name) =>
        Assert.Equal(name, Language.ForSystem(code).Name);

    [Fact]
    public void SystemsLanguageIsSpokenWhileTheGameStarts()
    {
        using (var host = new Host(new HostOptions { DataFolder = Folder, SystemLanguage = "de-AT" }))
        using (host.Enter())
        {
            Game.Begin(host, hasSite: false, skipsLessons: true);
            Assert.Equal(("German", "de"), (Localization.GetCurrentLanguage(), host.Canvas.Language));
        }
    }

    /// <summary>He need not tell the game that it no longer has to ask his system.</summary>
    [Fact]
    public void ChosenLanguageIsSpokenAtOnceInTheSettingsAndAfterARestart()
    {
        using (var run = new GameRun(Folder))
        {
            run.Start();
            run.Open<SettingsWindow>();
            run.Play(1);
            run.Tap("English");
            run.Tap("Deutsch");
            Assert.Equal("Sprache", TitleOf(run));

            run.Close(WindowLayers.Popup);
            run.Play(1);
            Assert.Equal("Einstellungen", TitleOf(run));
        }

        using var next = new GameRun(Folder);
        next.Play(7);
        Assert.Equal("German", Localization.GetCurrentLanguage());
    }

    [Fact]
    public void NumbersAreWrittenAsTheLanguageDoes()
    {
        using var run = new GameRun(hasSite: true);
        run.Start();
        run.Get<IMiningRewardService>().SetCoins(1_230_000, true);
        run.Play(1);
        Assert.Contains("1.23M", run.Texts());

        Localization.SetCurrentLanguage("German");
        run.Play(1);
        Assert.Contains("1,23M", run.Texts());
        Assert.Equal("+0,5 Erz", Localization.GetTranslation("UpgradeDescription/upgrade_gold_mine_skill_descriprion_3", 0.5));
        Assert.Equal("0.5", 0.5.ToString());
    }

    /// <summary>Gains have a sign, which stands in the middle of some languages' texts.</summary>
    [Theory]
    [InlineData("English", "120 ore / min", "+120 ore / min")]
    [InlineData("Chinese Simplified", "矿石 120/分钟", "矿石 +120/分钟")]
    public void WhatAUnitDoesIsNoGain(string language, string ability, string gain)
    {
        using var run = new GameRun();
        run.Start();
        Localization.SetCurrentLanguage(language);
        var digging = run.Unit(UpgradeTypes.GoldMineExcavatorBw);
        Assert.Equal(gain, AbilityText.OfGain(digging, 120));
        Assert.Equal(gain, AbilityText.ByItself(digging, 120));
        Assert.Equal(ability, AbilityText.Of(digging).Replace(AbilityText.Count(digging, digging.Ability), "120"));
    }

    /// <summary>Over a machine nobody would know which seconds that are.</summary>
    [Fact]
    public void BareNumberHasItsNameBesideIt()
    {
        using var run = new GameRun();
        run.Start();
        Assert.Equal("Loading −0.5 s", AbilityText.ByItself(run.Unit(Line.Gold.Mine.Loading), -0.5));
        Assert.Equal("Lucky finds +0.5%", AbilityText.ByItself(run.Unit(Line.Gold.Mine.GemChance), 0.5));
        Assert.Equal("Carries +27", AbilityText.ByItself(run.Unit(Line.Gold.Lorries.Sizes[1]), 27));
        Assert.Equal("Carries × 2.5!", AbilityText.OfGreaterLoad(Line.Gold.Lorries, 2.47));
    }

    private static string TitleOf(GameRun run) =>
        ((WindowFrame)run.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Popup)!.Element).Title;

    [Theory]
    [InlineData(false, "Spanish")]
    [InlineData(true, "English")]
    public void ChosenLanguageIsKeptUnlessTheSystemDecides(bool takesFromSystem, string afterwards)
    {
        using (var first = new GameRun(Folder))
        {
            first.Start();
            Assert.Equal("English", Localization.GetCurrentLanguage());
            var model = first.Get<ILocalizationModel>();
            model.Language = "Spanish";
            model.IsGetFromOS = takesFromSystem;
            first.Play(0.1);
        }

        Assert.Equal(
            $$"""{"Language":"Spanish","isGetFromOS":{{(takesFromSystem ? "true" : "false")}}}""",
            File.ReadAllText(PathOf("Localization.data")));

        using (var second = new GameRun(Folder))
        {
            second.Play(7);
            Assert.Equal(afterwards, Localization.GetCurrentLanguage());
        }
    }
}
