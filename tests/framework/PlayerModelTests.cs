using Wicker.Models;

namespace FrameworkTests;

public sealed class PlayerModelTests
{
    private readonly LevelProvider levels = new();
    private readonly PlayerModel player;
    private readonly List<string> changes = [];

    public PlayerModelTests()
    {
        player = new PlayerModel { LevelProvider = levels };
        player.FollowLevels();
        levels.UseBuiltInTable();
        player.Update.Add(changes.Add);
        player.ChangeEvent.Add((name, delta) => changes.Add($"{name} {delta:0.##}"));
    }

    [Theory]
    [InlineData(5000.05, 5000)]
    [InlineData(5000.2, 5000.2, "Coins", "Coins 0.2")]
    [InlineData(-15, 0, "Coins", "Coins -5015")]
    public void CoinsTellTheirChangeAndNeverFallBelowZero(double wished, double coins, params string[] told)
    {
        player.Coins = wished;
        Assert.Equal(coins, player.Coins);
        Assert.Equal(told, changes);
    }

    [Fact]
    public void LevelBeginsWithItsLowestExperience()
    {
        player.Level = 3;
        player.Level = 3;
        Assert.Equal(484, player.Experience);
        Assert.Equal(["Progress", "Experience", "Level"], changes);
    }

    [Fact]
    public void LevelIsCompleteOnlyWithAllItsExperience()
    {
        player.Level = 1;
        player.SetProgress(0.5f);
        Assert.Equal(160, player.Experience);
        player.Experience = 219;
        Assert.False(player.TryLevelUp());

        player.Experience = 220;
        Assert.True(player.TryLevelUp());
        Assert.Equal((2, 220), (player.Level, player.Experience));
    }

    [Fact]
    public void NewTableChangesTheRangeWithoutAWord()
    {
        levels.Configure([1, 4, 9]);
        Assert.Equal((0, 1), (player.ExpLow, player.ExpHi));
        Assert.Empty(changes);

        player.Level = 3;
        Assert.Equal(1, player.Progress);
    }

    [Fact]
    public void SavedPlayerComesBackAsHeWas()
    {
        var saved = new PlayerModel { LevelProvider = levels, Level = 5, Experience = 7, Coins = 1 };
        player.Restore(saved);
        Assert.Equal((5, 7, 1), (player.Level, player.Experience, player.Coins));
        Assert.Equal(["restore"], changes);
    }
}
