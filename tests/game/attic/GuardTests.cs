using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Production;

namespace GameTests.Attic;

public sealed class GuardTests
{
    [Fact]
    public void MinesStayClosedUntilTheyAreBoughtAndOpenAfterwards()
    {
        using var run = new GameRun();
        var rails = new SceneObject("Rails");
        var guard = new GuardManager { MiniMine = new ObjectActiveSwitcher { Active = [rails] } };
        run.Host.Scene.Add(new("Mines") { guard, rails });
        Assert.False(rails.Active);
        Assert.Equal((false, true), (IsOpen(UpgradeGroups.MiniMine), IsOpen(UpgradeGroups.DiamondMine)));

        guard.UnlockMiniMine();
        Assert.True(rails.Active && IsOpen(UpgradeGroups.MiniMine));
        run.Start();
        run.Host.Quit();

        using var next = new GameRun(run.Host.DataFolder);
        next.Host.Scene.Add(new("Mines") { new GuardManager() });
        Assert.Equal((true, false), (IsOpen(UpgradeGroups.MiniMine), IsOpen(UpgradeGroups.RubyMine)));
    }

    private static bool IsOpen(UpgradeGroups mine) => GuardManager.I!.UpgradeIsUnlocked(mine, false);
}
