using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Tells how many coins a minute a building lets through. Its line earns no more than the narrowest one does, and that is red: whoever wants
/// more coins begins there, and sees what else a purchase is good for.
/// </summary>
internal sealed class BuildingFlow : View
{
    private const double CountSeconds = 0.5;

    private static readonly BoxLook Wide = Boxes.Plate with { Radius = BoxLook.Round };
    private static readonly BoxLook Narrowest = Wide with { Face = new Fade(Tones.Red.Light, Tones.Red.Base) };

    private double shown;

    public BuildingFlow() => Chip.Add(this);

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;

    /// <summary>Where it can be read.</summary>
    public Chip Chip { get; } = new() { Height = 36 };

    /// <summary>One of a line.</summary>
    public Building Building
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Chip.StopAnimations();
                Write(Mark());
            }
        }
    } = Building.Of(UpgradeGroups.WithoutGroup);

    protected override void Wake() => Follow(Income.UpdateIncome, group =>
    {
        if (group != Building.Line?.Group)
        {
            return;
        }

        var (wasNarrowest, coins) = (Chip.Box == Narrowest, Mark());

        // Whoever has made another one wide enough sees at once where to go on.
        var isNarrowestNow = !wasNarrowest && Chip.Box == Narrowest;

        if (isNarrowestNow || coins != shown)
        {
            Chip.Jump(isNarrowestNow ? 1.4f : 1.15f, 0.15);
            Chip.Animate("coins", () => shown, Write, coins).Over(CountSeconds).With(Ease.OutQuad);
        }
    });

    /// <summary>Shows whether it holds up its line, and says what it lets through.</summary>
    private double Mark()
    {
        var isNarrowest = Income.FindBottleneck(Building.Line!) == Building;
        Chip.Box = isNarrowest ? Narrowest : Wide;
        Chip.Style = isNarrowest ? Letters.Caption : Letters.Income;
        return Income.MostOf(Building);
    }

    private void Write(double coins)
    {
        shown = coins;
        Chip.Text = AbilityText.PerMinute(coins);
    }
}
