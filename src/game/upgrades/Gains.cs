using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>All that one thing of the site has gained of late, on a single sign over it.</summary>
internal sealed class Gains(IImproved thing)
{
    /// <summary>More lines would be a heap; what was bought last counts.</summary>
    private const int MostLines = 2;

    private readonly List<(UnitModel Unit, double Gain)> units = [];
    private HUDElementViewBase? sign;

    public IImproved Thing => thing;

    /// <summary>Whether the player can still read it.</summary>
    public bool IsSeen => sign.IsAlive();

    private string Text => string.Join('\n', units.TakeLast(MostLines).Select(static entry => AbilityText.OfGain(entry.Unit, entry.Gain)));

    /// <summary>Takes in a level that has just been bought.</summary>
    public void Add(UnitModel unit)
    {
        var place = units.FindIndex(entry => entry.Unit == unit);
        var gain = unit.Ability - unit.PrevAbility;

        if (place < 0)
        {
            units.Add((unit, gain));
        }
        else
        {
            units[place] = (unit, units[place].Gain + gain);
        }
    }

    /// <summary>The thing leaps under its sign; while that is seen it only counts on.</summary>
    public void Show(IHUDService signs)
    {
        if (!IsSeen)
        {
            thing.Rejoice();
            sign = signs.GetElement("upgrade_gain", thing.Top);
        }

        sign?.SetText(Text);
    }

    /// <summary>Keeps the sign over a thing that drives.</summary>
    public void Follow() => sign?.MoveTo(thing.Top);
}
