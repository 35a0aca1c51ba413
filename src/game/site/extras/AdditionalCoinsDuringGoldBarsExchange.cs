using Shaftwell.Production;
using Wicker.Tools;

namespace Shaftwell.Site;

/// <summary>Now and then the exchange pays a delivery twice.</summary>
public sealed class AdditionalCoinsDuringGoldBarsExchange(ExchangeStats exchange)
    : ExtraCoins(UpgradeTypes.GoldMine_Exchange_MiracleDeal)
{
    /// <summary>It speaks of the amount that rises there.</summary>
    public override Vector3 PayPlace => exchange.CoinsPopupLocation;

    protected override void Wake() => Follow(exchange.CoinsExchanged, coins =>
    {
        if (Probability.Percent(Ability))
        {
            Pay(coins, "X2");
        }
    });
}
