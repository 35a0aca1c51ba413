/*
 * Checks the feast that SiteJoy starts on a running site: how long its stars stay, how often
 * buildings leap, and what Greet returns for a single thing. Each test builds its own GameRun and
 * plays 12 seconds before it looks at anything, so that counts and things are taken from a site
 * already at work.
 */
using Engine.Motion;
using Shaftwell.Hud;
using Shaftwell.Production;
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
        SiteJoy.Begin();
        game.Play(1.5, frame: 0.14);
        var stars = CountStars();
        Assert.True(stars > before + 3);
        game.Play(0.6, frame: 0.14);
        // No star is added or gone between 1.5 and 2.1 seconds, though a frame lasts 0.14. One
        // second later the count must be back where it began.
        Assert.Equal(stars, CountStars());
        game.Play(1);
        Assert.Equal(before, CountStars());
    }

    /// <summary>A purchase may lift the income by far, and be the last one of its building as well.</summary>
    [Fact]
    public void TwoReasonsAtOnceMakeOneFeast()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 6, Soft = 5000 });
        game.Play(12);
        var leaps = 0;

        foreach (var house in game.Host.Scene.All<UpgradedBuilding>())
        {
            house.Rejoiced.Add(() => leaps++);
        }

        SiteJoy.Begin();
        game.Play(3);
        var once = leaps;
        SiteJoy.Begin();
        game.Play(0.5);
        SiteJoy.Begin();
        game.Play(3);
        Assert.NotEqual(0, once);
        // The first feast gives the unit of measure. The two later calls, half a second apart,
        // must add it only once: with 5 leaps at first, 10 in the end and not 15.
        Assert.Equal(2 * once, leaps);
    }

    /// <summary>A plate over a store has no model, but rejoices as well.</summary>
    [Fact]
    public void SignsJoinIn()
    {
        using var game = new GameRun(hasSite: true);
        game.Play(12);
        var sign = game.Host.Scene.AllRunning<IImproved>().OfType<StoreSign>().First();
        // False does not mean that nothing happened, since a label of the sign is animated
        // afterwards.
        Assert.False(SiteJoy.Greet(sign, sign.SceneObject));
        Assert.Contains(sign.SceneObject.Labels(), static label => label.IsAnimated());
    }

    /// <summary>The winch of the ruby mine comes with its first upgrade.</summary>
    [Fact]
    public void NoStarsBurstWhereNothingStandsYet()
    {
        using var game = GameRun.OfRichPlayer();
        game.Play(12);
        var unit = game.Unit(Line.Ruby.Mine.Loading);
        var winch = game.Host.Scene.AllRunning<IImproved>().First(thing => thing.SceneObject.Name == "Winch" && thing.IsImprovedBy(unit));
        Assert.False(SiteJoy.Greet(winch, winch.SceneObject));
        unit.Buy(spendMoney: false);
        game.Play(3);
        Assert.True(SiteJoy.Greet(winch, winch.SceneObject));
    }
}
