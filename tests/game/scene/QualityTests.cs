using Engine.Picture;
using Shaftwell.Scene;

namespace GameTests.Scene;

public sealed class QualityTests
{
    [Theory]
    [InlineData(2, 1 / 25.0, 1)]
    [InlineData(2, 1 / 60.0, 3)]
    [InlineData(2, 1 / 40.0, 2)]
    [InlineData(0, 1 / 25.0, 0)]
    [InlineData(3, 1 / 60.0, 3)]
    public void PictureFollowsTheSpeedOfTheMachineOneStepInTenSeconds(int quality, double frame, int expected)
    {
        using var game = Begin(hasQualities: true);
        game.Host.Screen.Quality = quality;
        game.Play(10.2, frame);
        Assert.Equal(expected, game.Host.Screen.Quality);
    }

    [Fact]
    public void PictureComesToRestWhereTheMachineCanKeepUp()
    {
        using var game = Begin(hasQualities: true);
        var screen = game.Host.Screen;
        var rises = 0;

        for (var before = screen.Quality; game.Host.Clock.Time < 3000; before = screen.Quality)
        {
            game.Host.Step(screen.Quality > 1 ? 1 / 25.0 : 1 / 50.0);

            rises += screen.Quality > before ? 1 : 0;
        }

        // It tries again after one minute, two, four and so on.
        Assert.Equal(6, rises);
        Assert.Equal(1, screen.Quality);
    }

    /// <summary>Other windows and programs come and go for hours, and often just when the picture has become finer.</summary>
    [Fact]
    public void PictureIsFineAgainOnceTheMachineIsFree()
    {
        using var game = Begin(hasQualities: true);

        for (var i = 0; i < 20; i++)
        {
            game.Play(10, 1 / 8.0);
            game.Play(10, 1 / 50.0);
        }

        game.Play(1500, 1 / 50.0);
        Assert.Equal(Screen.BestQuality, game.Host.Screen.Quality);
    }

    /// <summary>Behind other windows a frame comes only once a second, on the quickest machine.</summary>
    [Fact]
    public void CoveredWindowSaysNothingAboutTheMachine()
    {
        using var game = Begin(hasQualities: true);

        for (var second = 0; second < 60; second++)
        {
            game.Host.StepRealTime(1);
        }

        Assert.Equal(Screen.BestQuality, game.Host.Screen.Quality);
    }

    [Fact]
    public void PictureStaysAsItIsWhereNothingWouldBeWon()
    {
        using var game = Begin(hasQualities: false);
        game.Play(40, 1 / 8.0);
        Assert.Equal(Screen.BestQuality, game.Host.Screen.Quality);
    }

    [Fact]
    public void OnlyTheLastFramesCount()
    {
        var tool = new AverageFPSTool();
        tool.ResizeSamplesBuffer(3);
        Array.ForEach([1, 0.1f, 0.1f, 0.1f], tool.TakeSample);
        Assert.Equal(7.75f, tool.AvgFps, 0.001f);
        Array.ForEach([0.1f, 0.05f], tool.TakeSample);
        Assert.Equal(12.5f, tool.AvgFps, 0.001f);
        tool.ResizeSamplesBuffer(3);
        tool.TakeSample(0.02f);
        Assert.Equal(50, tool.AvgFps, 0.001f);
    }

    private static GameRun Begin(bool hasQualities)
    {
        var game = new GameRun();
        game.Host.Screen.HasQualities = hasQualities;
        game.Root.SceneObject.Add(new Engine.Scene.SceneObject("Quality") { new QualityAdaptation() });
        return game;
    }
}
