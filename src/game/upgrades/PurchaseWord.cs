using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Says over a thing what it can do more since a purchase. A later word takes the place of the one before.</summary>
internal sealed class PurchaseWord : View
{
    /// <summary>Whoever buys no more of it for so long has read what it brought.</summary>
    private const double SecondsToRead = 2.5;

    private HUDElementViewBase? sign;

    /// <summary>Over this the sign stands.</summary>
    private IImproved? place;

    /// <summary>What the sign tells of, and what that could do before. It tells what the latest purchases do together.</summary>
    private (UnitModel? Unit, double Before) gain;

    /// <summary>How much joy that deserves, and how loud the sign is.</summary>
    private Feast feast;

    private double countTime;

    [Inject] public ImprovedThings Things { get; set; } = null!;
    [Inject] public Assortment Assortment { get; set; } = null!;

    private string Words
    {
        get
        {
            var (unit, before) = (gain.Unit!, gain.Before);
            var words = feast > Feast.Small
                ? AbilityText.OfGreatStep(unit, unit.TimesSince(before))
                : AbilityText.ByItself(unit, unit.Ability - before);
            return IsLast(unit) ? $"{Localization.GetTranslation("upgrade_row_full")} {words}" : words;
        }
    }

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whoever buys on reads what all of it brings.</summary>
    /// <param name="unit">What he has bought.</param>
    /// <param name="earns">Whether its coins are noticed. They are told elsewhere, and no small step of the thing has to be told beside them.</param>
    /// <returns>How much joy the thing itself deserves.</returns>
    public Feast Count(UnitModel unit, bool earns)
    {
        if (unit != gain.Unit || Now >= countTime + SecondsToRead)
        {
            Clear();
            gain = (unit, unit.PrevAbility);
        }

        countTime = Now;
        var (before, now) = (feast, FeastScale.OfTimes(unit.TimesSince(gain.Before)));

        // A new vehicle comes with words of its own.
        if (Fleet.CountedBy(unit.Type) != null || (earns && now == Feast.Small && !IsLast(unit)))
        {
            Clear();
            return now;
        }

        feast = now;

        if (!sign.IsAlive())
        {
            return now;
        }

        if (before < now)
        {
            sign.SceneObject.Destroy();
            sign = Things.TellGain(place!, Words, feast);
        }
        else
        {
            sign.SetText(Words);
        }

        return now;
    }

    /// <summary>Shows over a thing what has been counted of its unit, unless the player has bought something else since.</summary>
    public void Tell(IImproved thing, UnitModel unit)
    {
        if (unit == gain.Unit && !sign.IsAlive())
        {
            (sign, place) = (Things.TellGain(thing, Words, feast), thing);
        }
    }

    /// <summary>Nobody reads any more what was said of an earlier purchase.</summary>
    private void Clear()
    {
        sign?.SceneObject.Destroy();
        (sign, place, gain, feast) = (null, null, default, Feast.Small);
    }

    /// <summary>Whether the player has bought all that there was of it.</summary>
    private bool IsLast(UnitModel unit) => !Assortment.OffersOf(Building.Of(unit.Group)).Contains(unit);
}
