using Contexts.Injection;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>With how many coins a rank begins, and what they buy.</summary>
public sealed class RankStart : IRankStart
{
    /// <summary>What every rank begins with, even without a chest.</summary>
    public const double FirstCoins = 5000;

    private const int FirstTier = 1;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public PrestigeRewardConfig PrestigeRewardConfig { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    /// <summary>What the player's next rank begins with.</summary>
    public string Promise => PromiseOf(PlayerModel.Level + 1);

    public string PromiseOf(int rank) =>
        Localization.GetTranslation("rank_up_buys", StringHelper.ToIdleFormat(CoinsOf(rank)), CountUpgrades(rank));

    /// <summary>How many that are, with those in its chest.</summary>
    public double CoinsOf(int rank) => FirstCoins + PrestigeRewardConfig.CreateRewards(rank)
        .Where(static gift => gift.Kind is CurrencyType.Soft).Sum(static gift => gift.Quantity);

    /// <summary>How many upgrades its coins buy at once, the cheapest first.</summary>
    public int CountUpgrades(int rank)
    {
        var coins = CoinsOf(rank);
        return ListFirstOffers().SelectMany(ListFirstPrices).Order().TakeWhile(price => (coins -= price) >= 0).Count();
    }

    /// <summary>What is for sale before anything is bought, of which the player has much already.</summary>
    private IEnumerable<UnitModel> ListFirstOffers()
    {
        var ownVehicles = GameFlowModel.GetOwnVehicles().ToHashSet();
        return Assortment.Owned.SelectMany(building => EnvironmentModel.SelectUnitModelsByGroup(building.Group))
            .Where(unit => Fleet.HasVehicleFor(unit.Type, CountFirst));

        int CountFirst(UpgradeTypes vehicles) => Math.Max(
            EnvironmentModel.GetUnitModel(vehicles)?.InitialLevel ?? 0, ownVehicles.Contains(vehicles) ? 1 : 0);
    }

    /// <summary>Of all levels that need no new tier.</summary>
    private static IEnumerable<double> ListFirstPrices(UnitModel unit) => unit.States.Skip(unit.InitialLevel + 1)
        .TakeWhile(static level => level.Tier <= FirstTier).Select(static level => level.Price);
}
