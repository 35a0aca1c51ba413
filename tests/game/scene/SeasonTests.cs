using Engine.Picture;
using Engine.Scene;
using Player;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace GameTests.Scene;

public sealed class SeasonTests : RestartTests
{
    [Theory]
    [InlineData(Season.Grass, 0, 1, 4, 13, 17, 26, 30)]
    [InlineData(Season.Desert, 5, 8, 18, 21, 31)]
    [InlineData(Season.Winter, 9, 12, 22, 25)]
    public void SeasonsComeBackEveryThirteenRanks(Season season, params int[] ranks)
    {
        using var game = new GameRun();
        var seasons = game.Get<DynamicEnvironmentModel>();
        Assert.All(ranks, rank => Assert.Equal(season, seasons.GetSeason(rank)));
    }

    [Fact]
    public void WholeSiteFollowsTheRank()
    {
        Write(new() { Level = 6, Soft = 5000 });
        using var game = new GameRun(Folder, hasSite: true);
        Assert.All(Scenery(), piece => Assert.Equal("Desert", piece.Name));

        game.Start();
        var desert = Scenery();
        game.Play(4);
        var livery = Livery.Now;
        var player = game.Player;
        player.Level = 7;
        Assert.Equal(desert, Scenery());
        Assert.NotEqual(livery, Livery.Now);

        game.Get<DynamicEnvironmentModel>().PrepareSeason(9);
        Assert.Equal(desert, Scenery());

        player.Level = 9;
        Assert.All(Scenery(), piece => Assert.Equal("Winter", piece.Name));
        Assert.All(desert, piece => Assert.True(piece.IsDestroyed));
        Assert.Empty(game.Errors);

        List<SceneObject> Scenery() =>
            [.. game.Host.Scene.All<EnvAssignViewAddr>().Select(view => Assert.Single(view.SceneObject.Children))];
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void SiteWearsANewLookAlsoAfterADamagedRank(int rank)
    {
        Write(new() { Level = rank, Soft = 5000 });
        using var game = new GameRun(Folder, hasSite: true);
        game.Start();
        game.Get<ISkinPackService>().ActivateSkinPack(SkinPackName.Christmas);
        game.Play(2);
        Assert.All(
            game.Host.Scene.All<EnvAssignViewAddr>(), view => Assert.Equal("Winter", Assert.Single(view.SceneObject.Children).Name));
        Assert.DoesNotContain(game.Errors, static error => error.Contains(nameof(VillageGrowth)));
    }

    /// <summary>There it has time to be painted. Whoever breaks off his way comes back to the land that he knows.</summary>
    [Fact]
    public void LandOfTheNextRankComesBehindTheFeastBeforeIt()
    {
        Write(new() { Level = 4, Soft = 5000 });
        using var game = new GameRun(Folder, hasSite: true);
        game.Play(8);
        var player = game.Player;
        game.Get<IPrestigeService>().FinishRank();

        foreach (var isBrokenOff in (ReadOnlySpan<bool>)[true, false])
        {
            Open<PrestigeMapView>(new PrestigeMapOptions { IsAnimation = true });
            Open<RankUpScreenView>(new RankUpScreenViewOptions());
            game.Play(12);
            Assert.Equal((4, "Desert"), (player.Level, Scenery().Name));

            if (isBrokenOff)
            {
                game.Close(WindowLayers.Window);
                game.Play(1);
                Assert.Equal((4, "Grass"), (player.Level, Scenery().Name));
            }
        }

        var desert = Scenery();
        game.Play(4);
        game.Tap(game.Host.Scene.All<ChestRender>().Single());
        game.Play(4);
        Assert.Equal((5, desert), (player.Level, Scenery()));

        SceneObject Scenery() => Assert.Single(game.Host.Scene.First<EnvAssignViewAddr>()!.SceneObject.Children);

        void Open<TWindow>(WindowOptions options)
            where TWindow : BaseWindow
        {
            var request = OpenWindowRequest.For<TWindow>(QueueOptions.Queued, options);
            request.Options.AnimationOptions = AnimationOptions.Instant;
            game.Get<OpenWindowSignal>().Dispatch(request);
        }
    }

    [Fact]
    public void HiddenSceneryIsGoneAndComesBackInItsSeason()
    {
        using var game = new GameRun(Folder, hasSite: true);
        var nature = game.Host.Scene.First<EnvAssignViewAddr>()!;
        nature.Enabled = false;
        Assert.Empty(nature.SceneObject.Children);

        nature.SetEnvironmentModel(Season.Winter);
        Assert.Empty(nature.SceneObject.Children);

        nature.Enabled = true;
        Assert.Equal("Winter", Assert.Single(nature.SceneObject.Children).Name);
    }
}
