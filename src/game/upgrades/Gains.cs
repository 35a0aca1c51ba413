using Engine.Scene;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// What one thing of the site has gained of late. A single sign over it tells the coins that it brings, or else what it can do
/// more, with all before of its kind. Coins are read to the end first.
/// </summary>
/// <param name="thing">The thing.</param>
/// <param name="signs">Puts the sign over it.</param>
internal sealed class Gains(IImproved thing, IHUDService signs)
{
    private readonly Dictionary<UnitModel, double> units = [];
    private HUDElementViewBase? sign;
    private Feast shown;

    public IImproved Thing => thing;

    /// <summary>Whether the player can still read it.</summary>
    public bool IsSeen => sign.IsAlive();

    /// <summary>Whether it tells of that unit already.</summary>
    public bool Counts(UnitModel unit) => units.ContainsKey(unit);

    /// <summary>
    /// The thing leaps under its sign; while that is seen it only counts on, unless something greater was bought.
    /// </summary>
    /// <param name="unit">What can do more from now on.</param>
    /// <param name="gain">By how much.</param>
    /// <param name="coins">What that brings in a minute.</param>
    /// <param name="feast">How much joy it deserves.</param>
    public void Add(UnitModel unit, double gain, double coins, Feast feast)
    {
        if (!IsSeen || feast > shown)
        {
            thing.Rejoice(shown = feast);
        }

        units[unit] = units.GetValueOrDefault(unit) + gain;

        if (coins > 0)
        {
            Show<HUDIncomeView>("income_gain")?.Add(coins);
        }
        else if (!IsSeen || sign is not HUDIncomeView)
        {
            Show<HUDGainView>("upgrade_gain")?.SetText(AbilityText.OfGain(unit, units[unit]));
        }
    }

    /// <summary>The player looks elsewhere now, where half of the sign would still be seen.</summary>
    public void Leave()
    {
        if (IsSeen)
        {
            sign!.Leave();
        }
    }

    /// <summary>Keeps the sign over a thing that drives.</summary>
    public void Follow() => sign?.MoveTo(thing.Top);

    private T? Show<T>(string id)
        where T : HUDElementViewBase
    {
        if (!IsSeen || sign is not T)
        {
            Leave();
            sign = signs.GetElement(id, thing.Top);
        }

        return sign as T;
    }
}
