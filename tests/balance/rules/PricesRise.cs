namespace Balance.Rules;

public sealed class PricesRise : IRule
{
    private const double HighestPrice = 1e30;

    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var unit in book.Upgrades)
        {
            var before = 1.0;

            for (var level = unit.InitialLevel + 1; level <= unit.MaxLevel; level++)
            {
                var price = unit.States[level].Price;

                if (!(price >= before && price < HighestPrice))
                {
                    yield return $"{unit.Key}: level {level} costs {price} after {before}";
                    break;
                }

                before = price;
            }
        }
    }
}
