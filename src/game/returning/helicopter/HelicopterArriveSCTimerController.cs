using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Returning;

/// <summary>
/// Lets the helicopter come to a player who can't afford much: his coins lie below the middle between the highest and the
/// lowest price that he has met.
/// </summary>
public sealed class HelicopterArriveSCTimerController : HelicopterTimerController
{
    /// <summary>The rank from which the exchange counts.</summary>
    private const int ExchangeLevel = 3;

    private double maxUpgrade;
    private double minUpgrade;

    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public GameFlowModel GameFlowModel { get; set; } = null!;
    [Inject] public SoftCurrencyTriggerSignal SoftCurrencyTriggerSignal { get; set; } = null!;

    [PostConstruct]
    public void PostConstruct()
    {
        PlayerModel.Update.Add(CheckCoinsType);
        TiersModel.OnTierLevelChange.Add(UpdateUpgrades);
        GameFlowModel.OnBuildingUnlocked.Add(UpdateUpgrades);
        SoftCurrencyTriggerSignal.Add(UpdateTierViewUpgrades);
        UpdateUpgradesAll();
    }

    protected override bool CheckConditions() => (maxUpgrade + minUpgrade) / 2 > PlayerModel.Coins;

    /// <summary>Whoever has enough is left alone for a while.</summary>
    private void CheckCoinsType(string change)
    {
        if (change == nameof(IPlayerModel.Coins) && IsTicking && !CheckConditions())
        {
            Restart();
        }
    }

    private void UpdateUpgradesAll()
    {
        foreach (var group in TiersModel.TierLevels.Keys)
        {
            UpdateUpgrades(group);
        }
    }

    /// <summary>A window of upgrades has closed: it sells also those of other buildings than its own.</summary>
    private void UpdateTierViewUpgrades(UpgradeGroups building) => UpdateUpgradesAll();

    /// <summary>Takes in what a building sells in its tier, and with it the sizes of its line's vehicles.</summary>
    private void UpdateUpgrades(UpgradeGroups group)
    {
        if (!TiersModel.IsValid(group)
            || !GameFlowModel.IsOwned(Building.Of(group))
            || (group == UpgradeGroups.Exchange && PlayerModel.Level < ExchangeLevel))
        {
            return;
        }

        var tier = TiersModel.GetTierLevel(group);
        var prices = PricesOf(EnvironmentModel.GetUnitModelsByTier(group, tier, includeNextTier: true));

        if (prices.Count == 0)
        {
            return;
        }

        if (Building.Of(group) is { Line.Warehouse: var warehouse, IsWarehouse: false })
        {
            var sizes = warehouse.Fleets.SelectMany(static fleet => fleet.Sizes);
            prices.AddRange(PricesOf(sizes.Select(size => EnvironmentModel.GetUnitModel(size)!)));
        }
        else
        {
            prices.Add(0);
        }

        maxUpgrade = Math.Max(maxUpgrade, prices.Max());
        minUpgrade = minUpgrade == 0 ? prices.Min() : Math.Min(minUpgrade, prices.Min());
    }

    /// <summary>What units cost that have not reached the end of their tier.</summary>
    private static List<double> PricesOf(IEnumerable<UnitModel> units) =>
        [.. units.Where(static unit => !unit.IsTierFinished(unit.State.Tier)).Select(static unit => unit.UpgradeCost)];
}
