using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>What the site earned when this rank began, and what it earns when the next one does. Not seen if that is no more.</summary>
internal sealed class FasterStart : Row
{
    private const double LeastGain = 1.02;

    public FasterStart(RankStart start, TextStyle before, TextStyle after)
    {
        var (income, next) = (start.Income, start.NextIncome);
        Active = income > 0 && next >= income * LeastGain;
        Spacing = 10;
        Across = Placing.Middle;
        Add(new Label(Localization.GetTranslation("PopupComponents/rank_up_faster")) { Style = after });
        Add(new Label(StringHelper.ToIdleFormat(income)) { Style = before });
        Add(new Image { Sprite = Icons.ArrowRight, Size = new Vector2(after.Size) });
        Add(new Label(
            $"{StringHelper.ToIdleFormat(next)}/{Localization.GetTranslation("PopupComponents/profit_per_min_text")}")
        {
            Style = after,
        });
    }
}
