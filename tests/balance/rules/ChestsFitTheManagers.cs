using Shaftwell.Rewards;

namespace Balance.Rules;

/// <summary>Cards for which no manager is left turn into coins: nobody should see that in his first chests.</summary>
public sealed class ChestsFitTheManagers : IRule
{
    /// <summary>The rank at which the first chest is opened.</summary>
    private const int FirstChest = 3;

    /// <summary>The window has so many places.</summary>
    private const int MostRewards = 6;

    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var (variant, chests) in book.Read<Dictionary<string, Dictionary<ChestTypes, List<TetrisBagConfig>>>>("tetris_bag"))
        {
            foreach (var missing in new[] { ChestTypes.Free, ChestTypes.Rare, ChestTypes.Epic }.Except(chests.Keys))
            {
                yield return $"{variant}: no contents for the {missing} chest";
            }

            foreach (var (chest, bags) in chests)
            {
                for (var i = 0; i < bags.Count; i++)
                {
                    if (FaultOf(bags[i], book) is { } fault)
                    {
                        yield return $"{variant} {chest} chest {i + 1}: {fault}";
                    }
                }
            }
        }
    }

    private static string? FaultOf(TetrisBagConfig bag, Book book)
    {
        var slots = bag.SplitByRarity.Values.Sum();

        if (slots < 1 || slots + bag.CurrencyList.Count > MostRewards)
        {
            return $"{slots + bag.CurrencyList.Count} rewards";
        }

        if (bag.CurrencyList.Exists(currency => currency.Type == CurrencyType.Hard))
        {
            return "only coins and tokens have a place in chests";
        }

        var takers = book.Managers.Where(person => person.RankRequired <= FirstChest).ToLookup(person => person.Rarity);
        return bag.SplitByRarity
            .Where(part => takers[part.Key].Count() < part.Value)
            .Select(part => $"not enough {part.Key} managers at rank {FirstChest}")
            .FirstOrDefault();
    }
}
