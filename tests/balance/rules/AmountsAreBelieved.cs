using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>
/// No level of the gold line gives more than three times the amount before. It brings what the other links let through, and a price
/// that names far more looks like a mistake.
/// </summary>
public sealed class AmountsAreBelieved : IRule
{
    private const double MostGrowth = 3.01;

    public IEnumerable<string> FindFaults(Book book) =>
        from unit in book.Upgrades
        where Building.Of(unit.Group).Line == Line.Gold
        from states in unit.States.Skip(1).Zip(unit.States.Skip(2))
        where states.Second.Ability > MostGrowth * states.First.Ability
        select $"{unit.Key}: a level lifts {states.First.Ability:0.#} to {states.Second.Ability:0.#}";
}
