using Shaftwell.Production;

namespace GameTests;

/// <summary>Buys more than one would care to tap, without coins.</summary>
internal static class Purchases
{
    /// <summary>All levels of it that the first tier sells.</summary>
    public static void BuyFirstTier(this UnitModel unit)
    {
        while (!unit.IsTierFinished(1))
        {
            unit.Buy(spendMoney: false);
        }
    }
}
