using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Reads rewards from the words with which missions and the daily bonus name them.</summary>
internal static class RewardReader
{
    /// <summary>Reads a kind and a detail: "currency" and "hard", "chest" and "rare".</summary>
    public static RewardUnitBase? ReadNamed(string type, string subtype, double quantity) => type switch
    {
        "currency" => Parse<CurrencyType>(subtype, "currency") is { } currency
            ? new CurrencyReward(quantity, currency)
            : null,
        "fast_forward" => ReadFastForward(subtype, quantity),
        "chest" => ReadChest(subtype, quantity),
        "card" => ReadCards(subtype, quantity),
        "xmas_skin_pack" => new XmasPackReward(),
        _ => Fail("Can't find reward type in "),
    };

    private static RewardUnitBase? ReadFastForward(string size, double quantity) =>
        int.TryParse(size, out var number) && Enum.IsDefined((FastForwardSize)number)
            ? new FastForwardReward(quantity, (FastForwardSize)number)
            : Fail("Can't parse fast forward reward type in ");

    private static ChestReward? ReadChest(string type, double quantity) =>
        Parse<ChestTypes>(type, "chest") is { } chest ? new ChestReward(quantity, chest) : null;

    private static ManagerCardsReward? ReadCards(string rarity, double quantity) =>
        Parse<Rarity>(rarity, "item") is { } known ? new ManagerCardsReward(quantity, known) : null;

    private static T? Parse<T>(string word, string kind)
        where T : struct, Enum
    {
        if (Enum.TryParse<T>(word, ignoreCase: true, out var value) && Enum.IsDefined(value))
        {
            return value;
        }

        Fail($"Can't parse {kind} reward type in ", word);
        return null;
    }

    private static RewardUnitBase? Fail(string message, string word = "")
    {
        Journal.Error($"{message}{nameof(RewardService)}{(word.Length > 0 ? $": \"{word}\"" : "")}");
        return null;
    }
}
