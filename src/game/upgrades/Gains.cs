using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>All that one thing of the site has gained of late, on a single sign over it.</summary>
internal sealed class Gains(IImproved thing)
{
    /// <summary>More lines would be a heap; what was bought last counts.</summary>
    private const int LinesBelow = 2;

    private readonly List<Bought> units = [];
    private HUDElementViewBase? sign;
    private Feast shown;
    private Feast latest;

    public IImproved Thing => thing;

    /// <summary>Whether the player can still read it.</summary>
    public bool IsSeen => sign.IsAlive();

    /// <summary>What he has paid most for stands first, and largest.</summary>
    private string Text
    {
        get
        {
            var main = units.MaxBy(static entry => entry.Price)!;
            var others = units.Where(entry => entry != main).TakeLast(LinesBelow);
            return string.Join('\n', [main.Text, .. others.Select(static entry => $"<size=-16>{entry.Text}</size>")]);
        }
    }

    /// <summary>Whether it tells of that unit already.</summary>
    public bool Counts(UnitModel unit) => units.Exists(entry => entry.Unit == unit);

    /// <summary>Takes in what a unit can do better from now on.</summary>
    /// <param name="unit">The unit.</param>
    /// <param name="gain">By how much.</param>
    /// <param name="price">What that has cost in coins.</param>
    /// <param name="feast">How much joy it deserves.</param>
    public void Add(UnitModel unit, double gain, double price, Feast feast)
    {
        latest = feast > latest ? feast : latest;
        var entry = units.Find(entry => entry.Unit == unit);

        if (entry == null)
        {
            units.Add(entry = new Bought(unit));
        }

        entry.Gain += gain;
        entry.Price += price;
    }

    /// <summary>The thing leaps under its sign; while that is seen it only counts on, unless something greater was bought.</summary>
    public void Show(IHUDService signs)
    {
        if (!IsSeen || latest > shown)
        {
            thing.Rejoice(shown = latest);
        }

        if (!IsSeen)
        {
            sign = signs.GetElement("upgrade_gain", thing.Top);
        }

        latest = Feast.Small;
        sign?.SetText(Text);
    }

    /// <summary>The player looks elsewhere now, where half of the sign would still be seen.</summary>
    public void Leave() => sign?.Leave();

    /// <summary>Keeps the sign over a thing that drives.</summary>
    public void Follow() => sign?.MoveTo(thing.Top);

    /// <summary>The levels of one unit, together.</summary>
    private sealed class Bought(UnitModel unit)
    {
        public UnitModel Unit => unit;

        public double Gain { get; set; }

        public double Price { get; set; }

        public string Text => AbilityText.OfGain(unit, Gain);
    }
}
