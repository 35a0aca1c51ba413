using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>Knows what manager cards are worth in coins when no manager can take them.</summary>
public sealed class CardsConversionModel : Model
{
    public CardsConversionConfig Config { get; set; } = new();

    public double ConvertManagerCardsToSC(Rarity rarity, int cards)
    {
        if (Config.ManagerCardsToSoftCurrency.TryGetValue(rarity, out var coins))
        {
            return (double)cards * coins;
        }

        Journal.Error($"Unknown rarity: {rarity}");
        return 0;
    }
}

/// <summary>The coins for one card of each rarity: the document "cards_conversion".</summary>
public sealed class CardsConversionConfig
{
    public Dictionary<Rarity, int> ManagerCardsToSoftCurrency { get; set; } = [];
}
