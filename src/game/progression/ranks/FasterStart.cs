using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// What the site earned when this rank began, and what it earns when the next one does. If that is no more, with how many
/// coins that one begins, and how much they buy: the player may have more of them now, but not for such prices. Not seen if those
/// are no more either.
/// </summary>
internal sealed class FasterStart : Row
{
    private const double LeastGain = 1.02;

    /// <summary>Beside the amount.</summary>
    private const float WordSize = 0.8f;

    public FasterStart(RankStart start, TextStyle before, TextStyle after)
    {
        var (income, next) = (start.Income, start.NextIncome);
        var earnsMore = income > 0 && next >= income * LeastGain;
        Active = earnsMore || start.NextCoins > start.Coins;
        Spacing = 10;
        Across = Placing.Middle;

        if (!earnsMore)
        {
            Add(new FirstCoins(start, after, after with { Size = WordSize * after.Size }));
            return;
        }

        Add(new Label(Localization.GetTranslation("rank_up_faster")) { Style = after });
        Add(new Label(StringHelper.ToIdleFormat(income)) { Style = before });
        Add(new Image { Sprite = Icons.ArrowRight, Size = new Vector2(after.Size) });
        Add(new Label($"{StringHelper.ToIdleFormat(next)}/{Localization.GetTranslation("profit_per_min_text")}") { Style = after });
    }
}
