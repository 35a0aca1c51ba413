using Shaftwell.Scene;

namespace GameTests.Scene;

/// <summary>The whole site rejoices.</summary>
public sealed class SiteJoyTests
{
    [Fact]
    public void SlowFramesDoNotDrawItOut()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 6, Soft = 5000 });
        game.Play(12);
        int CountStars() => game.Host.Scene.All<Cheer>().Count();
        var before = CountStars();
        game.Host.Routines.Start(SiteJoy.Spread());
        game.Play(1.5, frame: 0.14);
        var stars = CountStars();
        Assert.True(stars > before + 3);
        game.Play(0.6, frame: 0.14);
        Assert.Equal(stars, CountStars());
        game.Play(1);
        Assert.Equal(before, CountStars());
    }
}
