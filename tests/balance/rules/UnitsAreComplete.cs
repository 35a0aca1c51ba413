using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>A key that is missing or misspelt is a part of the site that does nothing.</summary>
public sealed class UnitsAreComplete : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var keys = book.Read<Dictionary<string, UnknownVersion>>("dev_config").Keys;

        foreach (var kind in UnitKind.All.Where(kind => !keys.Contains(kind.Key)))
        {
            yield return $"{kind.Key} is missing";
        }

        foreach (var key in keys.Where(key => UnitKind.Find(key) == null))
        {
            yield return $"{key} is no unit that the game knows";
        }
    }
}
