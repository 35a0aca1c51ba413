namespace Shaftwell.Production;

/// <summary>The goods that the exchange buys.</summary>
public enum ExchangeType
{
    Gold = 0,
    Diamond = 1,
    Ruby = 2,
    Emerald = 3,
}
