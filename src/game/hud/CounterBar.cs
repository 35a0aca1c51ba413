using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>The player's rank, coins, gems and tokens along the upper edge of the screen.</summary>
public sealed class CounterBar : Element
{
    public CounterBar()
    {
        Anchor = Anchor.Fill;
        var coins = Place(new CounterPlate(Icons.Coin, isLarge: true), 150);
        var gems = Place(new CounterPlate(Icons.Gem), 652);
        var tokens = Place(new CounterPlate(Icons.Token) { Width = 126 }, 934);
        coins.Icon.Add(new RewardTargetView("soft_currency"));
        gems.Icon.Add(new RewardTargetView("hard_currency"));
        tokens.Icon.Add(new RewardTargetView("prestige_currency"));
        var rank = new RankBadge { Anchor = Anchor.TopLeft, Offset = new Vector2(-2, -8) };
        Add(rank);
        var coinDisplay = Count(coins);
        Add(new PlayerView { SoftCurrency = coinDisplay, Rank = rank });
        Add(new EarnedCurrencies(gems, tokens));
        Add(new PlayerDeferredView
        {
            SoftCurrency = coinDisplay,
            HardCurrency = Count(gems),
            PrestigeCurrency = Count(tokens),
        });
    }

    private static CurrencyDisplayView Count(CounterPlate plate)
    {
        var display = new CurrencyDisplayView(plate);
        plate.Add(display);
        return display;
    }

    private CounterPlate Place(CounterPlate plate, float x)
    {
        plate.Anchor = Anchor.TopLeft;
        plate.Offset = new Vector2(x, -30);
        Add(plate);
        return plate;
    }
}
