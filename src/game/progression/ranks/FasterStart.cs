using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// How much better the next rank begins than this one did, and how many upgrades its coins buy at once. What it earns tells more
/// than its coins, if that is more as well. Only beginnings are compared: the player may have more now, but hardly anything left to buy.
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

        if (IsMore(start.Income, start.NextIncome))
        {
            AddGain(Icons.Coin, start.Income, start.NextIncome, "/" + Localization.GetTranslation("profit_per_min_text"));
        }
        else if (IsMore(start.Coins, start.NextCoins))
        {
            AddGain(Icons.Coins, start.Coins, start.NextCoins);
        }
        else
        {
            // The first rank begins as practice did, in which the player could hardly buy anything.
            Add(new Image { Sprite = Icons.Coins, Size = new Vector2(2 * after.Size) });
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

    private static bool IsMore(double last, double next) => last > 0 && next >= last * LeastGain;
}
