using static Shaftwell.Production.UpgradeTypes;

namespace Balance.Rules;

/// <summary>The income counts trolleys by their ability, the railway by their level.</summary>
public sealed class TrolleysAreCountedByLevel : IRule
{
    public IEnumerable<string> FindFaults(Book book) => book[MiniMineTrolleyAmount].States
        .Select((state, level) => (state.Ability, Level: level))
        .Where(entry => entry.Ability != entry.Level)
        .Select(entry => $"trolley_amount: {entry.Ability} trolleys at level {entry.Level}");
}
