using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// What one thing of the site has gained of late. A sign over it tells that of the latest purchase, with all before of its kind.
/// </summary>
internal sealed class Gains(IImproved thing)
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
    /// <param name="feast">How much joy it deserves.</param>
    /// <param name="signs">Puts the sign there.</param>
    public void Add(UnitModel unit, double gain, Feast feast, IHUDService signs)
    {
        if (!IsSeen || feast > shown)
        {
            thing.Rejoice(shown = feast);
        }

        if (!IsSeen)
        {
            sign = signs.GetElement("upgrade_gain", thing.Top);
        }

        units[unit] = units.GetValueOrDefault(unit) + gain;
        sign?.SetText(AbilityText.OfGain(unit, units[unit]));
    }

    /// <summary>The player looks elsewhere now, where half of the sign would still be seen.</summary>
    public void Leave() => sign?.Leave();

    /// <summary>Keeps the sign over a thing that drives.</summary>
    public void Follow() => sign?.MoveTo(thing.Top);
}
