using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Says over a thing what it can do more since a purchase. A later word takes the place of the one before.</summary>
internal sealed class PurchaseWord : View
{
    private HUDElementViewBase? sign;

    /// <summary>What the sign tells of, and what that could do before. It tells what the latest purchases do together.</summary>
    private (UnitModel? Unit, double Before) gain;

    [Inject] public ImprovedThings Things { get; set; } = null!;

    private string Words => AbilityText.ByItself(gain.Unit!, Gain);

    private double Gain => gain.Unit!.Ability - gain.Before;

    /// <summary>Whoever buys on before the sign has gone, or come, reads there what all of it brings.</summary>
    public void Count(UnitModel unit)
    {
        if (unit != gain.Unit || (sign != null && !sign.IsAlive()))
        {
            Clear();
            gain = (unit, unit.PrevAbility);
        }

        sign?.SetText(Words);
    }

    /// <summary>Shows over a thing what has been counted of its unit, unless the player has bought something else since.</summary>
    public void Tell(IImproved thing, UnitModel unit)
    {
        if (unit == gain.Unit && !sign.IsAlive())
        {
            sign = Things.TellGain(thing, Words);
        }
    }

    /// <summary>Says that it was the last level of a row.</summary>
    public void Crown(IImproved thing, UnitModel unit)
    {
        var full = Localization.GetTranslation("upgrade_row_full");

        if (unit == gain.Unit && sign.IsAlive())
        {
            sign.SetText($"{full} {Words}");
        }
        else
        {
            Clear();
            sign = Things.TellGain(thing, full);
        }
    }

    /// <summary>Nobody reads any more what was said of an earlier purchase.</summary>
    public void Clear()
    {
        sign?.SceneObject.Destroy();
        (sign, gain) = (null, default);
    }
}
