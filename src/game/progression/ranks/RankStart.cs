using Contexts.Injection;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Progression;

/// <summary>
/// What the site earns in the first minute of a rank. All upgrades are gone then, but managers, boosters and mines make it
/// more than it was at the rank before.
/// </summary>
public sealed class RankStart
{
    /// <summary>What every rank begins with, even without a chest.</summary>
    public const double FirstCoins = 5000;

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

    /// <summary>Coins in a minute when the player's rank began, 0 if nobody knows.</summary>
    public double Income { get; private set; }

    /// <summary>The same for his next rank, if it began now.</summary>
    public double NextIncome => IncomeModel.Count(
        new FirstAbilities(EnvironmentModel, GameFlowModel.GetOwnVehicles().ToHashSet()));

    /// <summary>With how many coins the player's rank began.</summary>
    public double Coins => CountCoins(PlayerModel.Level);

    /// <summary>With how many his next one will.</summary>
    public double NextCoins => CountCoins(PlayerModel.Level + 1);

    /// <summary>How many upgrades those buy at once, the cheapest first.</summary>
    public int CountNextUpgrades()
    {
        var coins = NextCoins;
        return Assortment.Offers.SelectMany(ListFirstPrices).Order().TakeWhile(price => (coins -= price) >= 0).Count();
    }

    /// <summary>A new rank begins.</summary>
    public void Begin() => Income = NextIncome;

    public void Restore(double income) => Income = income;

    /// <summary>Of all levels that need no new tier.</summary>
    private static IEnumerable<double> ListFirstPrices(UnitModel unit)
    {
        var levels = unit.States.Skip(unit.InitialLevel + 1).ToList();
        return levels.TakeWhile(level => level.Tier == levels[0].Tier).Select(static level => level.Price);
    }

    private double CountCoins(int rank) => FirstCoins + PrestigeRewardConfig.CreateRewards(rank)
        .Where(static gift => gift.Kind is CurrencyType.Soft).Sum(static gift => gift.Quantity);
}
