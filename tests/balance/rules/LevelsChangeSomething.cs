namespace Balance.Rules;

public sealed class LevelsChangeSomething : IRule
{
    public IEnumerable<string> FindFaults(Book book) => book.Upgrades
        .Where(unit => unit.States.Select(state => state.Ability).Distinct().Count() < Math.Min(unit.States.Count, 3))
        .Select(unit => $"{unit.Key}: its levels are all alike");
}
