using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// What makes the next rank begin well: how many times as much it earns as this one did in the beginning, or the coins of its chest,
/// where that is little; and how many upgrades the first coins buy.
/// </summary>
internal sealed class FasterStart : Column
{
    private const double LeastFactor = 1.2;

    /// <summary>Beside the figure.</summary>
    private const float WordSize = 0.62f;

    public FasterStart(RankStart start, TextStyle style)
    {
        var words = style with { Size = WordSize * style.Size };
        Across = Placing.Middle;

        if (start.Income > 0 && start.NextIncome / start.Income is >= LeastFactor and var factor)
        {
            Add(new Label(Localization.GetTranslation("rank_up_faster")) { Style = words });
            AddFigure(Localization.Times(StringHelper.ToIdleFormat(factor, digits: 1, skipThousand: 0)));
        }
        else if (start.NextChestCoins > start.ChestCoins)
        {
            AddFigure(StringHelper.ToIdleFormat(start.NextChestCoins));
        }

        Add(new Label(Localization.GetTranslation("rank_up_buys", start.CountNextUpgrades())) { Style = words });

        void AddFigure(string text) => Add(new Row
        {
            Spacing = 12,
            Across = Placing.Middle,
            Content = { new Image { Sprite = Icons.Coin, Size = new Vector2(style.Size) }, new Label(text) { Style = style } },
        });
    }
}
