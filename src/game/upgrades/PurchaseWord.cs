using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Says over a thing what it can do more since a purchase that brings no coins yet, and what to buy now so that it will. A later word takes the place
/// of the one before.
/// </summary>
internal sealed class PurchaseWord : View
{
    /// <summary>Whoever buys no more of it for so long has read what it brought.</summary>
    private const double SecondsToRead = 2.5;

    private HUDElementViewBase? sign;

    /// <summary>What the sign tells of, and what that could do before. It tells what the latest purchases do together.</summary>
    private (UnitModel? Unit, double Before) gain;

    private double countTime;

    [Inject] public ImprovedThings Things { get; set; } = null!;
    [Inject] public Assortment Assortment { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    private string Words
    {
        get
        {
            var (unit, building) = (gain.Unit!, Building.Of(gain.Unit!.Group));
            var words = AbilityText.OfStep(unit, gain.Before);

            // All that there was of it.
            if (!Assortment.OffersOf(building).Contains(unit))
            {
                words = $"{Localization.GetTranslation("upgrade_row_full")} {words}";
            }

            // What is of use without coins waits for nothing.
            return Advice.ArrowGoal is { Gain: > 0 } goal && goal.Unit != unit && !TutorialService.IsRunning && UnitUse.Of(unit.Type, building) == null
                ? $"{words}\n{Localization.GetTranslation("upgrade_next", Reasons.NameFor(unit, goal))}"
                : words;
        }
    }

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whoever buys on reads what all of it brings.</summary>
    public void Count(UnitModel unit)
    {
        if (unit != gain.Unit || Now >= countTime + SecondsToRead)
        {
            Clear();
            gain = (unit, unit.PrevAbility);
        }

        countTime = Now;

        if (sign.IsAlive())
        {
            sign.SetText(Words);
        }
    }

    /// <summary>Shows over a thing what has been counted of its unit, unless the player has bought something else since.</summary>
    public void Tell(IImproved thing, UnitModel unit) => StartRoutine(TellInTurn(thing, unit));

    /// <summary>Nobody reads any more what was said of an earlier purchase.</summary>
    public void Clear()
    {
        sign?.SceneObject.Destroy();
        (sign, gain) = (null, default);
    }

    /// <summary>Greater news is read first: a new vehicle, or what something else has brought.</summary>
    private IEnumerator<Wait> TellInTurn(IImproved thing, UnitModel unit)
    {
        yield return Wait.Until(static () => !HUDNewsView.IsAnySeen && Host.Current.Scene.First<IncomeSum>() is not { IsRead: true });

        if (unit == gain.Unit && !sign.IsAlive())
        {
            sign = Things.TellGain(thing, Words);
        }
    }
}
