using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>Lets the exchange pay several times as much for some minutes, also while the player is away.</summary>
public sealed class IncomeMultiplierRVBonusBooster() : MiningBooster("IncomeMultiplierRVBonus", WhileAway.GoesOn)
{
    public void SetUp(IncomeMultiplierRVBonusConfig config)
    {
        SetCoreBoostData(
            "ExchangeRatesAll",
            BoosterTypes.Active,
            BoosterApplyMethods.Multiply,
            BoosterTargets.Value,
            [config.ExchangeRateMultiplier],
            [config.OneBoostDurationMinutes * Countdown.Minute]);
        SetMiningBoostData([UpgradeTypes.ExchangeCoinsTrading], [], []);
    }
}
