using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// All that a machine gets from the player. Each purchase shows: the first ones bring a part each, and then these take turns in changing
/// their shape. An upgrade may have parts of its own, so that one sees what was bought; the others share the rest. Each rank may begin with
/// another part. Its tool, such as the bucket of an excavator, grows with each of them. What completes a tier brings a golden prize besides, in
/// the same way.
/// </summary>
public sealed class Outfit
{
    private readonly Dictionary<UpgradeTypes, Extra[][]> ownParts;
    private readonly Extra[] tools;
    private readonly Extra[][] sharedParts;
    private readonly Extra[][] prizes;

    public Outfit(IEnumerable<Extra> all)
    {
        var extras = all.ToLookup(static extra => extra.IsPrize);
        var parts = extras[false].ToLookup(static extra => extra.Upgrade);
        ownParts = parts.Where(static own => own.Key != UpgradeTypes.None).ToDictionary(static own => own.Key, InOrder);
        tools = [.. parts[UpgradeTypes.None].Where(static part => part.Order == Extra.EachTime)];
        sharedParts = InOrder(parts[UpgradeTypes.None].Except(tools));
        prizes = InOrder(extras[true]);
    }

    /// <summary>Whether each rank begins with another part.</summary>
    public bool BeginsAnew { get; init; } = true;

    /// <summary>Whether anything of it comes with an upgrade.</summary>
    public bool Shows(UpgradeTypes upgrade) => sharedParts.Length > 0 || ownParts.ContainsKey(upgrade);

    /// <param name="tiers">How many tiers of its upgrades are complete.</param>
    /// <param name="purchases">How often the player has bought each of its upgrades.</param>
    public void Show(int tiers, params IEnumerable<(UpgradeTypes Upgrade, int Turns)> purchases)
    {
        var delay = BeginsAnew ? RankLivery.RanksBefore : 0;
        var shared = 0;

        foreach (var (upgrade, turns) in purchases)
        {
            if (ownParts.TryGetValue(upgrade, out var own))
            {
                TakeTurns(own, turns, delay);
            }
            else
            {
                shared += turns;
            }
        }

        Array.ForEach(tools, tool => tool.Show(shared));
        TakeTurns(sharedParts, shared, delay);
        TakeTurns(prizes, tiers, delay: 0);
    }

    /// <summary>Nobody has to see how it came to what it shows now.</summary>
    public void Settle()
    {
        Extra[][][] shared = [[tools], sharedParts, prizes];

        foreach (var extra in ownParts.Values.Concat(shared).SelectMany(static all => all).SelectMany(static turn => turn))
        {
            extra.StopAnimations(complete: true);
        }
    }

    /// <summary>Those with the same number come together.</summary>
    private static Extra[][] InOrder(IEnumerable<Extra> extras) =>
        [.. extras.GroupBy(static extra => extra.Order).OrderBy(static group => group.Key).Select(static group => group.ToArray())];

    /// <param name="extras">In their usual order.</param>
    /// <param name="turns">How many there have been.</param>
    /// <param name="delay">How many of the last ones come before the first.</param>
    private void TakeTurns(Extra[][] extras, int turns, int delay)
    {
        for (var i = 0; i < extras.Length; i++)
        {
            var place = (i + delay) % extras.Length;
            Array.ForEach(extras[i], extra => extra.Show((turns + extras.Length - 1 - place) / extras.Length));
        }
    }
}
