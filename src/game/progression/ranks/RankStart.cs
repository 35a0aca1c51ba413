using Contexts.Injection;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Progression;

/// <summary>
/// With what a rank begins: its coins, and what the site earns in the first minute. All upgrades are gone then, but managers,
/// boosters and mines make it more than it was at the rank before.
/// </summary>
public sealed class RankStart
{
    /// <summary>What every rank begins with, even without a chest.</summary>
    public const double FirstCoins = 5000;

    private const int FirstTier = 1;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public PrestigeRewardConfig PrestigeRewardConfig { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel IncomeModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    [Inject]
    public IRankBoosts RankBoosts { get; set; } = null!;

    /// <summary>Coins in a minute when the player's rank began, 0 if nobody knows.</summary>
    public double Income { get; private set; }

    /// <summary>The same for his next rank, if it began now.</summary>
    public double NextIncome => CountIncome(PlayerModel.Level + 1);

    /// <summary>By which part of itself the price of all that is sold grows with the next rank.</summary>
    public double NextSaleGain =>
        RankBoosts.FactorOf(EnvironmentModel.GetUnitModel(UpgradeTypes.ExchangeCoinsTrading)!, PlayerModel.Level + 1) - 1;

    /// <summary>How many coins are in the chest of the next rank.</summary>
    public double NextChestCoins => PrestigeRewardConfig.CreateRewards(PlayerModel.Level + 1)
        .Where(static gift => gift.Kind is CurrencyType.Soft).Sum(static gift => gift.Quantity);

    /// <summary>With how many coins the next rank begins.</summary>
    public double NextCoins => FirstCoins + NextChestCoins;

    /// <summary>How many upgrades the first coins buy at once, the cheapest first.</summary>
    public int CountNextUpgrades()
    {
        var coins = NextCoins;
        return ListFirstOffers().SelectMany(ListFirstPrices).Order().TakeWhile(price => (coins -= price) >= 0).Count();
    }

    /// <summary>A new rank begins.</summary>
    public void Begin() => Income = CountIncome(PlayerModel.Level);

    public void Restore(double income) => Income = income;

    /// <summary>What is for sale before anything is bought, of which the player has much already.</summary>
    private IEnumerable<UnitModel> ListFirstOffers()
    {
        var first = GetFirstAbilities(PlayerModel.Level + 1);
        return Assortment.Owned.SelectMany(building => EnvironmentModel.SelectUnitModelsByGroup(building.Group))
            .Where(unit => Fleet.WithSize(unit.Type) is not { } fleet || unit.Type - fleet.Sizes[0] < first.GetLevel(fleet.Amount));
    }

    /// <summary>Of all levels that need no new tier.</summary>
    private static IEnumerable<double> ListFirstPrices(UnitModel unit) => unit.States.Skip(unit.InitialLevel + 1)
        .TakeWhile(static level => level.Tier <= FirstTier).Select(static level => level.Price);

    private double CountIncome(int rank) => IncomeModel.Count(GetFirstAbilities(rank));

    private FirstAbilities GetFirstAbilities(int rank) =>
        new(EnvironmentModel, GameFlowModel.GetOwnVehicles().ToHashSet(), unit => RankBoosts.FactorOf(unit, rank));
}
