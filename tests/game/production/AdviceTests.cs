using Player;
using Shaftwell.Production;
using Shaftwell.Upgrades;

namespace GameTests.Production;

public sealed class AdviceTests
{
    [Fact]
    public void SignHopsWhereMoneyHelpsMostAndLeavesWhatIsSoldOut()
    {
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: """{"Level":12,"Soft":5e7}""");
        game.Play(8);
        EarnACoin();
        Assert.Equal([UpgradeGroups.Exchange], Urgent());

        foreach (var unit in game.Get<EnvironmentModel>().SelectUnitModelsByGroup(UpgradeGroups.Exchange))
        {
            unit.Level = unit.MaxLevel;
        }

        EarnACoin();
        Assert.Equal([game.Get<SoftCurrencyIncomeModel>().Bottleneck.Group], Urgent());

        void EarnACoin()
        {
            game.Get<IRewardService>().AddCoins(1, null, null, true);
            game.Play(1);
        }

        IEnumerable<UpgradeGroups> Urgent() => game.Host.Scene.All<ConeUpgrade3DButton>()
            .Where(static button => button.IsUrgent)
            .Select(static button => button.UpgradeGroup);
    }
}
