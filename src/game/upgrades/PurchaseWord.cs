using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Says over a thing what has come of a purchase. A later word takes the place of what an upgrade does.</summary>
internal sealed class PurchaseWord : View
{
    /// <summary>Tells what the latest purchases do together: of which unit they are, and what it could do before them.</summary>
    private (HUDElementViewBase? Sign, UnitModel? Unit, double Before) gain;

    [Inject] public ImprovedThings Things { get; set; } = null!;

    /// <summary>Whoever buys on before the sign has gone reads there what all of it brings.</summary>
    public bool TryCountUp(UnitModel unit)
    {
        if (!IsToldOf(unit))
        {
            return false;
        }

        gain.Sign!.SetText(AbilityText.OfGain(unit, unit.Ability - gain.Before));
        return true;
    }

    /// <summary>What the unit can do more.</summary>
    public void TellGain(IImproved thing, UnitModel unit)
    {
        Clear();
        gain = (Things.TellGain(thing, unit, unit.Ability - unit.PrevAbility), unit, unit.PrevAbility);
    }

    /// <summary>What its price says in place of coins, and how many come with another purchase if both belong together.</summary>
    public void TellReason(IImproved thing, Reason reason)
    {
        Clear();
        Things.Tell("upgrade_gain", thing, reason.Together >= 1 ? $"{reason.Text}\n{AbilityText.PerMinute(reason.Together)}" : reason.Text);
    }

    /// <summary>That its building sells no more of it, with the word that its row says as well.</summary>
    public void TellEnd(IImproved thing, UnitModel unit)
    {
        var done = Localization.GetTranslation(unit.IsMax ? "upgrade_build_max_buttion" : "upgrade_build_nexttier_buttion");
        Clear();
        Things.Tell("news", thing, $"{UpgradeNames.Of(unit)}: {done}");
    }

    private bool IsToldOf(UnitModel unit) => unit == gain.Unit && gain.Sign.IsAlive();

    private void Clear() => gain.Sign?.SceneObject.Destroy();
}
