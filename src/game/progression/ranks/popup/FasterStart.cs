using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// What makes the next rank begin well: more coins a minute than this one had in the beginning, and what each sale brings more from
/// then on. Where it brings no more, the first coins are, and how much they buy.
/// </summary>
internal sealed class FasterStart : Column
{
    /// <summary>From such a gain on, both figures differ at a glance.</summary>
    private const double LeastFactor = 1.1;

    /// <summary>Beside the figure.</summary>
    private const float WordSize = 0.62f;

    public FasterStart(RankStart start, TextStyle style)
    {
        var words = style with { Size = WordSize * style.Size };
        Across = Placing.Middle;

        if (start.Income > 0 && start.NextIncome > LeastFactor * start.Income)
        {
            Add(new Label(Localization.GetTranslation("rank_up_faster")) { Style = words });
            Add(new Row
            {
                Spacing = 16,
                Content =
                {
                    new Image { Sprite = Icons.Coin, Size = new Vector2(style.Size) },
                    new Label(StringHelper.ToIdleFormat(start.Income)) { Style = words },
                    new Image { Sprite = Icons.ArrowRight, Size = new Vector2(words.Size) },
                    new Label($"{StringHelper.ToIdleFormat(start.NextIncome)}/{Localization.GetTranslation("profit_per_min_text")}")
                    {
                        Style = style,
                    },
                },
            });
        }

        Add(new Label(start.NextSaleGain > 0
            ? Localization.GetTranslation("rank_up_sales", Localization.Percent(100 * start.NextSaleGain))
            : Localization.GetTranslation("rank_up_buys", StringHelper.ToIdleFormat(start.NextCoins), start.CountNextUpgrades()))
        {
            Style = words,
        });
    }
}
