using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Tells how many coins a minute a building lets through: its line earns no more than the narrowest one does. Where the building sells what helps
/// most, gold says how much in place of that.
/// </summary>
internal sealed class BuildingFlow : View
{
    private const double CountSeconds = 0.5;
    private const float Hop = 1.15f;
    private const double HopSeconds = 0.15;

    /// <summary>So long the player reads from where to where it has climbed.</summary>
    private const double SecondsToCompare = 2;

    private static readonly BoxLook Plate = Boxes.Plate with { Radius = BoxLook.Round };
    private static readonly TextStyle Golden = Letters.GreatIncome with { Size = 30 };

    private double shown;

    /// <summary>What it let through before the latest purchases, until the player has seen by how much it has climbed.</summary>
    private double? before;
    private Animation? comparison;

    public BuildingFlow() => Chip.Add(this);

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;

    /// <summary>Where it can be read. It hops downwards: above it stands the name of the building.</summary>
    public Chip Chip { get; } = new() { Height = 36, Pivot = new Vector2(0.5f, 1) };

    /// <summary>One of a line.</summary>
    public Building Building
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Chip.StopAnimations(complete: true);
                before = null;
                Refresh();
            }
        }
    } = Building.Of(UpgradeGroups.WithoutGroup);

    /// <summary>The coins a minute that the player gets for what is sold there, if nothing else helps as much.</summary>
    public double Promise
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Refresh();
            }
        }
    }

    protected override void Wake() => Follow(Income.UpdateIncome, group =>
    {
        if (group == Building.Line?.Group)
        {
            Climb();
        }
    });

    private void Climb()
    {
        var coins = Income.MostOf(Building);

        if (coins != shown)
        {
            if (coins > shown)
            {
                before ??= shown;
                comparison?.Stop();

                // It ends also while the player looks at a building without tabs.
                comparison = Chip.Sequence().Wait(SecondsToCompare).Then(() =>
                {
                    before = null;
                    Show(shown);
                });
            }

            Chip.Jump(Hop, HopSeconds);
            Chip.Animate("coins", () => shown, Show, coins).Over(CountSeconds).With(Ease.OutQuad);
        }
    }

    private void Refresh() => Show(Income.MostOf(Building));

    /// <param name="coins">What it lets through.</param>
    private void Show(double coins)
    {
        shown = coins;

        // A total never has a coin; what the player gets has one everywhere.
        Chip.Icon = Promise > 0 ? Icons.Coin : null;
        (Chip.Box, Chip.Style, Chip.Height, Chip.Text) =
            Promise > 0 ? (Boxes.GoldenPlate, Golden, 44, AbilityText.OfIncome(Promise))
            : before < coins ? (Plate, Letters.MoreIncome, 42, Tell(coins))
            : (Plate, Letters.Income, 36, AbilityText.PerMinute(coins));
    }

    private string Tell(double coins)
    {
        var now = AbilityText.PerMinute(coins);

        // What has hardly climbed reads the same before and after.
        return before is { } old && old < coins && AbilityText.PerMinute(old) != now ? AbilityText.OfClimb(old, coins) : now;
    }
}
