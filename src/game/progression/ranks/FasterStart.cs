using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// How much better the next rank begins than this one did, in coins or in what it earns, whichever has grown more; and how many
/// upgrades that buys at once. Only beginnings are compared: the player may have more now, but hardly anything left to buy.
/// </summary>
internal sealed class FasterStart : Column
{
    private const double LeastGain = 1.02;

    /// <summary>Beside the amounts.</summary>
    private const float WordSize = 0.8f;

    public FasterStart(RankStart start, TextStyle before, TextStyle after)
    {
        var words = after with { Size = WordSize * after.Size };
        Across = Placing.Middle;

        var earnsMore = start.Income > 0 ? start.NextIncome / start.Income : 0;
        var hasMore = start.NextCoins / start.Coins;

        if (Math.Max(earnsMore, hasMore) < LeastGain)
        {
            // The first rank begins as practice did, in which the player could hardly buy anything.
            Add(new Image { Sprite = Icons.Coins, Size = new Vector2(2 * after.Size) });
        }
        else if (earnsMore > hasMore)
        {
            AddGain(Icons.Coin, start.Income, start.NextIncome, "/" + Localization.GetTranslation("profit_per_min_text"));
        }
        else
        {
            AddGain(Icons.Coins, start.Coins, start.NextCoins);
        }

        Add(new Label(Localization.GetTranslation("rank_up_buys", start.CountNextUpgrades())) { Style = words });

        void AddGain(Sprite picture, double last, double next, string unit = "")
        {
            Add(new Label(Localization.GetTranslation("rank_up_faster")) { Style = words });
            Add(new Row
            {
                Spacing = 12,
                Across = Placing.Middle,
                Content =
                {
                    new Image { Sprite = picture, Size = new Vector2(1.2f * after.Size) },
                    new Label(StringHelper.ToIdleFormat(last)) { Style = before },
                    new Image { Sprite = Icons.ArrowRight, Size = new Vector2(after.Size) },
                    new Label(StringHelper.ToIdleFormat(next) + unit) { Style = after },
                },
            });
        }
    }
}
