namespace Balance.Rules;

/// <summary>A price that jumps from one level to the next looks like a mistake.</summary>
public sealed class PricesRise : IRule
{
    private const double HighestPrice = 1e30;
    private const double LargestStep = 10;

    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var unit in book.Upgrades)
        {
            var (before, most) = (1.0, HighestPrice);

            for (var level = unit.InitialLevel + 1; level <= unit.MaxLevel; level++)
            {
                var price = unit.States[level].Price;

                if (!(price >= before && price < most))
                {
                    yield return $"{unit.Key}: level {level} costs {price} after {before}";
                    break;
                }

                (before, most) = (price, LargestStep * price);
            }
        }
    }
}
