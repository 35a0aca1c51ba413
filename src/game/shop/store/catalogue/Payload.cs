using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>One thing that a product gives.</summary>
/// <param name="Type">Its kind in the words of stores. The game goes by the next one.</param>
/// <param name="Subtype">What it is: "hard", "chest", "card" and so on.</param>
/// <param name="Data">Which of them, if there are several.</param>
/// <param name="Quantity">How many.</param>
public sealed record Payload(string Type, string Subtype, string Data, double Quantity)
{
    /// <summary>
    /// The same for the wallet, if it is anything known. It has been paid for: what is written carelessly still gives
    /// something of its kind.
    /// </summary>
    public RewardUnitBase? ToReward(AnalyticInfo? analyticInfo = null) => Subtype switch
    {
        _ when Currency.Named(Subtype) is { } currency => new CurrencyReward(Quantity, currency, analyticInfo),
        "fast" => new FastForwardReward(Quantity, ReadSize(), analyticInfo),
        "chest" => new ChestReward(Quantity, ReadChest(), analyticInfo),
        "card" => new ManagerCardsReward(Quantity, ReadRarity()),
        "xmas_skin_pack" => new XmasPackReward(),
        _ => null,
    };

    /// <summary>Products count the sizes from 1, the wallet from 0.</summary>
    private FastForwardSize ReadSize()
    {
        if (Data.Length == 0)
        {
            return FastForwardSize.Medium;
        }

        return int.TryParse(Data, out var size) && Enum.IsDefined((FastForwardSize)(size - 1))
            ? (FastForwardSize)(size - 1)
            : Guess(FastForwardSize.Small, "Failed to parse fast-forward type: ");
    }

    private ChestTypes ReadChest() =>
        Enum.TryParse<ChestTypes>(Data, ignoreCase: true, out var chest) && Good.Find(chest) != null
            ? chest
            : Guess(ChestTypes.Rare, "Failed parse chest type: ");

    private Rarity ReadRarity()
    {
        if (Data.Length == 0)
        {
            return Rarity.Legendary;
        }

        return Enum.TryParse<Rarity>(Data, ignoreCase: true, out var rarity) && Enum.IsDefined(rarity)
            ? rarity
            : Guess(Rarity.Common, "Failed parse IAP card Data: ");
    }

    private T Guess<T>(T value, string message)
    {
        Journal.Error(message + Data);
        return value;
    }
}
