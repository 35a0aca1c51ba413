using Engine.Scene;
using Shaftwell.Attic;

namespace GameTests.Core;

public sealed class UnlockableContentTests
{
    [Fact]
    public void ContentFollowsTheRankBothWays()
    {
        using var run = new GameRun();
        run.Start();
        var hidden = new SceneObject { new UnlockableContentView(3) };
        run.Host.Scene.Add(hidden);

        foreach (var rank in (int[])[2, 3, 4, 2])
        {
            run.Player.Level = rank;
            run.Play(0.1);
            Assert.Equal(rank > 2, hidden.Active);
        }
    }
}
