using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>A booster lifts amounts by a percentage. On seconds or ore per product it would do harm.</summary>
public sealed class BoostersAreClear : IRule
{
    private const int FirstBooster = 7;

    public IEnumerable<string> FindFaults(Book book)
    {
        var boosters = Booster.All(book);

        if (boosters.TrueForAll(booster => booster.UnlockAtLevel != FirstBooster))
        {
            yield return $"none at rank {FirstBooster}, where boosters are explained";
        }

        foreach (var twins in boosters.GroupBy(booster => booster.Boost.Id).Where(twins => twins.Count() > 1))
        {
            yield return $"two boosters are called {twins.Key}";
        }

        foreach (var boost in boosters.Select(booster => booster.Boost))
        {
            if (boost is not { Type: "Passive", Apply_method: "Percent", Boost_values: [> 0, ..] })
            {
                yield return $"{boost.Id}: not a lasting percentage";
            }

            // A unit named by itself and with its building would be multiplied twice.
            List<UpgradeTypes> types =
            [
                .. boost.Affected_upgrade_types,
                .. boost.Affected_upgrade_groups.SelectMany(book.Units.SelectUnitModelsByGroup).Select(unit => unit.Type),
            ];

            foreach (var type in types.Where(type =>
                !book.Units.TryGetUnitModel(type, out var unit) || unit.States[^1].Ability <= unit.States[1].Ability))
            {
                yield return $"{boost.Id}: {type} does not get better with more";
            }

            if (types.Distinct().Count() != types.Count || types.Count + boost.Affected_specials.Count == 0)
            {
                yield return $"{boost.Id}: names something twice, or nothing";
            }
        }
    }
}
