using Shaftwell.Returning;

namespace Balance.Rules;

/// <summary>A day whose reward nobody knows is left out, and all later days come too soon.</summary>
public sealed class DailyBonusCanBePaid : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var days = book.Read<DailyBonusConfigRaw>("daily_bonus").Rewards;

        for (var day = 0; day < days.Count; day++)
        {
            var (name, subtype, quantity) = (days[day].Name, days[day].Subtype, days[day].Quantity);

            if (quantity <= 0 || !book.Wallet.TryGenerateReward(name, subtype, quantity, out _))
            {
                yield return $"day {day + 1}: {quantity} {name} {subtype}";
            }
        }
    }
}
