using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Site;

namespace GameTests.Site;

public sealed class DepositTests
{
    [Fact]
    public void InterestIsPaidEveryHalfMinuteOnceItIsBought()
    {
        using var game = new GameRun();
        game.Play(7);
        var deposit = new Deposit(UpgradeTypes.BonusCoinsPerTime);
        var paid = new List<double>();
        deposit.Paid.Add(paid.Add);
        game.Host.Scene.Add(new SceneObject { deposit });
        var player = game.Get<IMiningPlayerModel>();
        var coins = player.Coins;
        game.Play(31);
        Assert.Empty(paid);

        var unit = game.Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.BonusCoinsPerTime)!;
        unit.Buy(spendMoney: false);
        game.Play(60);
        Assert.Equal([unit.Ability / 2, unit.Ability / 2], paid);
        Assert.Equal(coins + unit.Ability, player.Coins);
        Assert.Empty(game.Errors);
    }
}
