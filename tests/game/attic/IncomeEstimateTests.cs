using Shaftwell.Attic;
using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Attic;

public sealed class IncomeEstimateTests
{
    [Fact]
    public void EstimateOfTheGoldLineFollowsTheUnitsAndTellsItsLinks()
    {
        using var run = new GameRun();
        run.Start();
        var units = run.Get<EnvironmentModel>();
        var calculator = new TotalIncomeCalculator();
        run.Host.Scene.Add(new("Estimate") { calculator });
        run.Play(0.1);
        var price = units.GetAbility(ExchangeCoinsTrading) * units.GetAbility(Gold_Lorry_1_Size) / 10;
        Assert.Equal(units.GetLevel(ExchangeLorriesAmount) * price, calculator.CoinsPerMinute, 6);
        Assert.Equal(TotalIncomeCalculator.Target.AMOUNT_LORRIES, calculator.WhatNeedUpgrade);

        // The exchange unloads no more than twelve a minute.
        units.GetUnitModel(ExchangeLorriesAmount)!.SetInitialLevel(40);
        calculator.PrintDebugValues();
        Assert.Equal(12 * price, calculator.CoinsPerMinute, 6);
        Assert.Contains("Formula9MaxUnloadingLorriesPerMinute==12", run.Errors);
        Assert.Contains("Formula11WhatNeedUpgrade==TIME_UNLOADING_SPEED", run.Errors);
    }
}
