using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Says over a thing what it can do more since a purchase. A later word takes the place of the one before.</summary>
internal sealed class PurchaseWord : View
{
    private HUDElementViewBase? sign;

    /// <summary>What the sign counts up, and what that could do before. It tells what the latest purchases do together.</summary>
    private (UnitModel? Unit, double Before) gain;

    [Inject] public ImprovedThings Things { get; set; } = null!;

    /// <summary>Whoever buys on before the sign has gone reads there what all of it brings.</summary>
    public bool TryCountUp(UnitModel unit)
    {
        if (!IsToldOf(unit))
        {
            return false;
        }

        sign!.SetText(AbilityText.ByItself(unit, unit.Ability - gain.Before));
        return true;
    }

    /// <summary>What the unit can do more.</summary>
    public void TellGain(IImproved thing, UnitModel unit)
    {
        Clear();
        sign = Things.TellGain(thing, AbilityText.ByItself(unit, unit.Ability - unit.PrevAbility));
        gain = (unit, unit.PrevAbility);
    }

    /// <summary>Nobody reads any more what was said of an earlier purchase.</summary>
    public void Clear()
    {
        sign?.SceneObject.Destroy();
        (sign, gain) = (null, default);
    }

    private bool IsToldOf(UnitModel unit) => unit == gain.Unit && sign.IsAlive();
}
