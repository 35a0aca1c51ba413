using static Shaftwell.Production.UpgradeTypes;

namespace Balance.Rules;

/// <summary>The chances of all mines add up; 5 % is 14 gems an hour.</summary>
public sealed class GemsStayRare : IRule
{
    private const double HighestChance = 5;

    public IEnumerable<string> FindFaults(Book book)
    {
        var chance = new[] { GemsPerTime, chance_find_mine_cash_on_ruby_mine, emerald_mine_cash }
            .Sum(type => book[type].States[^1].Ability);

        if (chance > HighestChance)
        {
            yield return $"the mines find gems with {chance} % together";
        }
    }
}
