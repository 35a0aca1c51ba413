using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// What the site earned when this rank began, and what it earns when the next one does. If that is no more, with how many
/// coins that one begins; not seen if those are no more either.
/// </summary>
internal sealed class FasterStart : Row
{
    private const double LeastGain = 1.02;

    public FasterStart(RankStart start, TextStyle before, TextStyle after)
    {
        var (income, next) = (start.Income, start.NextIncome);
        var earnsMore = income > 0 && next >= income * LeastGain;
        Active = earnsMore || start.NextCoins > start.Coins;
        Spacing = 10;
        Across = Placing.Middle;
        Add(new Label(Localization.GetTranslation("rank_up_faster")) { Style = after });

        if (earnsMore)
        {
            var minute = Localization.GetTranslation("profit_per_min_text");
            Add(new Label(StringHelper.ToIdleFormat(income)) { Style = before });
            Add(new Image { Sprite = Icons.ArrowRight, Size = new Vector2(after.Size) });
            Add(new Label($"{StringHelper.ToIdleFormat(next)}/{minute}") { Style = after });
        }
        else
        {
            Add(new Label($"{Icons.InText(Icons.Coin)} {StringHelper.ToIdleFormat(start.NextCoins)}") { Style = after });
        }
    }
}
