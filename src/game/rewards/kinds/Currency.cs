using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>
/// All that one currency needs. The compiler asks for a new one here (<see cref="Of"/>), and for its counter on the screen.
/// </summary>
public sealed class Currency
{
    private static readonly Currency Coins = new()
    {
        Word = "soft",
        Look = new RewardLook("chest_drop_gold_coins", Icons.Coin, Tones.Yellow, "soft_currency") { Picture = Icons.Coins },
        Owned = static player => player.Coins,
        Add = static (player, amount) => player.Coins += amount,
    };

    private static readonly Currency Gems = new()
    {
        Word = "hard",
        Look = new RewardLook("shop_mine_cash", Icons.Gem, Tones.Purple, "hard_currency"),
        Owned = static player => player.Hard,
        Add = static (player, amount) => player.Hard += amount,
    };

    private static readonly Currency Tokens = new()
    {
        Word = "prestige",
        Look = new RewardLook("pc_name", Icons.Token, Tones.Teal, "prestige_currency"),
        Owned = static player => player.PrestigeCurrency,
        Add = static (player, amount) => player.PrestigeCurrency += amount,
    };

    /// <summary>What offers and products call it.</summary>
    public required string Word { get; init; }

    public required RewardLook Look { get; init; }

    /// <summary>How much of it the player has.</summary>
    public required Func<IMiningPlayerModel, double> Owned { get; init; }

    /// <summary>Changes that. It is for the wallet alone, which also tells whoever has to know.</summary>
    public required Action<IMiningPlayerModel, double> Add { get; init; }

    public static Currency Of(CurrencyType type) => type switch
    {
        CurrencyType.Soft => Coins,
        CurrencyType.Hard => Gems,
        CurrencyType.Prestige => Tokens,
    };

    /// <summary>The currency that offers and products call so, if there is one.</summary>
    public static CurrencyType? Named(string word) => Enum.GetValues<CurrencyType>()
        .Where(type => Of(type).Word == word).Select(static type => (CurrencyType?)type).FirstOrDefault();
}
