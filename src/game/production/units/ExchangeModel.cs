using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>What the products of the four lines are worth beside each other.</summary>
public sealed class ExchangeModel : Model
{
    private ExchangeConfig config = new();

    public void SetConfig(ExchangeConfig exchangeConfig) => config = exchangeConfig;

    public float GetRate(ExchangeType exchangeType) => config.GetExchangeRate(exchangeType);
}
