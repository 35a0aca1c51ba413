using Shaftwell.Hud;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>What the player has of all that he spends or gets in the shop, around its sign.</summary>
internal sealed class ShopBalances : FittedElement
{
    private readonly CounterPlate coins = new(Icons.Coin);
    private readonly CounterPlate gems = new(Icons.Gem);
    private readonly CounterPlate tokens = new(Icons.Token) { Width = 126 };

    public ShopBalances()
    {
        Anchor = Anchor.Fill;
        LetsTapsThrough = true;
        Add(coins, CurrencyType.Soft);
        Add(gems, CurrencyType.Hard);
        Add(tokens, CurrencyType.Prestige, SFXView.SecondsToTarget);
        tokens.Icon.Add(new FXTargetView(RewardEffects.Tokens));
    }

    /// <summary>Whether the player reads how many tokens he has.</summary>
    public bool HasTokens
    {
        set => tokens.Active = value;
    }

    private static void Place(CounterPlate plate, float x, float y)
    {
        plate.Anchor = Anchor.TopLeft;
        plate.Offset = new Vector2(x, -y);
    }

    private void Add(CounterPlate plate, CurrencyType currency, double gainDelay = 0)
    {
        plate.Add(new BalanceView(plate, currency) { GainDelay = gainDelay });
        Add(plate);
    }

    /// <summary>On a wide screen they stand in a row, as the counters over the site do.</summary>
    protected override void Arrange()
    {
        if (WideScreen.HasSides)
        {
            Place(coins, 64, 42);
            Place(gems, 344, 42);
            Place(tokens, 624, 42);
        }
        else
        {
            Place(coins, 64, 12);
            Place(gems, 64, 98);
            Place(tokens, 800, 42);
        }
    }
}
