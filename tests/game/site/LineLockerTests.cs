using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;

namespace GameTests.Site;

public sealed class LineLockerTests
{
    [Fact]
    public void LineComesWithItsMineAndStays()
    {
        using var run = new GameRun(hasSite: true, bought: [UpgradeGroups.RubyMine]);
        run.Start();
        var scene = run.Host.Scene.First<ProdLineLockerView>()!.SceneObject;
        Assert.Single(scene.Children.OfType<GemLine>());
        Assert.Single(scene.Children.OfType<FirstMiners>());
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void MinersComeAsSoonAsTheirMineCanBeHad()
    {
        using var run = new GameRun(hasSite: true);
        run.Start();
        var scene = run.Host.Scene.First<ProdLineLockerView>()!.SceneObject;
        run.Player.Level = 4;
        run.Unit(Line.Gold.OreVehicles.Amount).Level = 2;
        run.Play(0.1);
        Assert.Empty(scene.Children.OfType<FirstMiners>());

        run.Unit(Line.Gold.Lorries.Amount).Level = 2;
        run.Play(0.1);
        Assert.Single(scene.Children.OfType<FirstMiners>());
        Assert.Empty(scene.Children.OfType<MiniMineLine>());
    }
}
