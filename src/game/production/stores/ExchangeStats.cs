using System.Numerics;
using Engine.Events;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>The exchange, where every line ends: what lorries bring becomes coins at once.</summary>
public sealed class ExchangeStats : SaveableStats
{
    private EnvironmentModel? units;

    /// <summary>Where the amount of each delivery rises.</summary>
    public Vector3 CoinsPopupLocation { get; set; }

    /// <summary>The coins of each delivery.</summary>
    public Event<double> CoinsExchanged { get; } = new();

    public override bool CanStartLoading => true;

    public override double RequestResources(double amount, ResourceTypes resourceType) => Refuse();

    public override double GetAmountWhichCanBeLoaded(ResourceTypes resourceType) =>
        RateUnitOf(resourceType) == null ? Refuse(resourceType) : double.MaxValue;

    public override void AddResource(double amount, ResourceTypes resourceType)
    {
        if (RateUnitOf(resourceType) is { } rateUnit)
        {
            ExchangeToCoins(amount, units?.GetAbility(rateUnit) ?? 0);
        }
        else
        {
            Refuse(resourceType);
        }
    }

    public override UpgradeGroups GetLoadingUpgradeGroup() => UpgradeGroups.Exchange;

    public void ExchangeColdToCoinS(double goldAmount) => AddResource(goldAmount, ResourceTypes.Gold);

    public void ExchangeDiamondsToCoins(double diamondsAmount) => AddResource(diamondsAmount, ResourceTypes.Diamond);

    public void ExchangeToCoins(double amount, double exchangeRate)
    {
        var coins = amount * exchangeRate;

        if (coins <= 0)
        {
            return;
        }

        CoinsExchanged.Raise(coins);
        Wrapper.AddCoinsFromExchange(coins);
        Wrapper.HUDService?.GetElement("income_reward", CoinsPopupLocation)?.SetText(Format(coins));
    }

    protected override async void Start() => units = await Wrapper.Sync();

    protected override void OnLoadSavings()
    {
    }

    protected override void OnSave()
    {
    }

    private static UpgradeTypes? RateUnitOf(ResourceTypes resourceType) => resourceType switch
    {
        ResourceTypes.Gold => UpgradeTypes.ExchangeRateGold,
        ResourceTypes.Diamond => UpgradeTypes.ExchangeRateDiamond,
        ResourceTypes.Ruby => UpgradeTypes.ExchangeRateRuby,
        ResourceTypes.Emerald => UpgradeTypes.ExchangeRateEmerald,
        _ => null,
    };
}
