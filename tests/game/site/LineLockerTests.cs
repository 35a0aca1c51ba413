using Shaftwell.Production;
using Shaftwell.Site;

namespace GameTests.Site;

public sealed class LineLockerTests
{
    [Fact]
    public void LineComesWithItsMineAndStays()
    {
        using var run = new GameRun(hasSite: true, bought: [UpgradeGroups.RubyMine]);
        run.Play(6);
        Assert.Single(run.Host.Scene.All<ProdLineLockerView>().First().SceneObject.Children.OfType<GemLine>());
        Assert.Empty(run.Errors);
    }
}
