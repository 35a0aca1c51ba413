using Engine.Scene;
using Shaftwell.Scene;

namespace GameTests.Scene;

public sealed class RocksChunkTests
{
    /// <summary>The first of ten rocks lies at 0 percent, the last one at 100.</summary>
    [Theory]
    [InlineData(100, 10)]
    [InlineData(50, 6)]
    [InlineData(0, 0)]
    public void PileGrowsToItsLimit(int limit, int rocks)
    {
        using var game = new GameRun();
        var chunk = new RocksChunk { AutoSpawnFillPercentMax = limit, NeedAddRocks = true };
        var pile = new SceneObject("Pile") { chunk };

        for (var i = 0; i < 10; i++)
        {
            pile.Add(new SceneObject($"Rock {i}") { Active = false });
        }

        game.Host.Scene.Add(pile);
        game.Play(20);
        Assert.Equal((rocks, false), (pile.Children.Count(static rock => rock.IsActive), chunk.NeedAddRocks));
    }
}
