using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>With how many coins and gems a rank begins, and what they buy.</summary>
public sealed class RankStart(
    IMiningPlayerModel playerModel,
    PrestigeRewardConfig prestigeRewardConfig,
    EnvironmentModel environmentModel,
    GameFlowModel gameFlowModel,
    Assortment assortment,
    PrestigeUnlocksModel prestigeUnlocksModel)
    : IRankStart
{
    /// <summary>What every rank begins with, even without a chest.</summary>
    public const double FirstCoins = 5000;

    private const int FirstTier = 1;

    /// <summary>What gems buy first.</summary>
    private static readonly Good Skip = Good.Find(FastForwardSize.Small)!;

    /// <summary>What the player's next rank begins with.</summary>
    public string Promise => PromiseOf(playerModel.Level + 1);

    public RewardUnitBase Complete(RewardUnitBase gift, int rank) => gift.Kind switch
    {
        CurrencyType.Soft => new CurrencyReward(CoinsOf(rank), CurrencyType.Soft),
        CurrencyType.Hard when BringsGems(rank) =>
            new CurrencyReward(MiningPlayerModel.FirstGems + gift.Quantity, CurrencyType.Hard),
        _ => gift,
    };

    public string Explain(RewardUnitBase gift, int rank) => gift.Kind switch
    {
        CurrencyType.Soft => PromiseOf(rank),
        CurrencyType.Hard when BringsGems(rank) => Localization.GetTranslation("gems_buy_income", Skip.Cost, Skip.SecondsToSkip / 60),
        _ => "",
    };

    /// <summary>How many that are, with those in its chest.</summary>
    public double CoinsOf(int rank) => FirstCoins + prestigeRewardConfig.CreateRewards(rank)
        .Where(static gift => gift.Kind is CurrencyType.Soft).Sum(static gift => gift.Quantity);

    /// <summary>How many upgrades its coins buy at once, the cheapest first.</summary>
    public int CountUpgrades(int rank)
    {
        var coins = CoinsOf(rank);
        return ListFirstOffers().SelectMany(ListFirstPrices).Order().TakeWhile(price => (coins -= price) >= 0).Count();
    }

    /// <summary>Whether the player hears of gems for the first time.</summary>
    private bool BringsGems(int rank) => prestigeUnlocksModel.GetUnlock(rank)?.LocKey == "rank_unlock_gems";

    private string PromiseOf(int rank) =>
        Localization.GetTranslation("rank_up_buys", StringHelper.ToIdleFormat(CoinsOf(rank)), CountUpgrades(rank));

    /// <summary>What is for sale before anything is bought, of which the player has much already.</summary>
    private IEnumerable<UnitModel> ListFirstOffers()
    {
        var ownVehicles = gameFlowModel.GetOwnVehicles().ToHashSet();
        return assortment.Owned.SelectMany(building => environmentModel.SelectUnitModelsByGroup(building.Group))
            .Where(unit => Fleet.HasVehicleFor(unit.Type, CountFirst));

        int CountFirst(UpgradeTypes vehicles) => Math.Max(
            environmentModel.GetUnitModel(vehicles)?.InitialLevel ?? 0, ownVehicles.Contains(vehicles) ? 1 : 0);
    }

    /// <summary>Of all levels that need no new tier.</summary>
    private static IEnumerable<double> ListFirstPrices(UnitModel unit) => unit.States.Skip(unit.InitialLevel + 1)
        .TakeWhile(static level => level.Tier <= FirstTier).Select(static level => level.Price);
}
