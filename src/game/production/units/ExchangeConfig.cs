namespace Shaftwell.Production;

/// <summary>The document "exchange_rate_config": what one piece of each product is worth.</summary>
public sealed class ExchangeConfig
{
    public List<ExchangeRate> ExchangeRates { get; set; } = [];

    /// <summary>The first rate given for the product, 0 without one.</summary>
    public float GetExchangeRate(ExchangeType type) =>
        ExchangeRates.Find(rate => rate.Type == type)?.Rate ?? 0;
}

public sealed class ExchangeRate
{
    public ExchangeType Type { get; set; }

    public float Rate { get; set; }
}
