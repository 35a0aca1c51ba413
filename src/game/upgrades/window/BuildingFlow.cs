using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Tells how many coins a minute a building lets through. Its line earns no more than the narrowest one does, and that is red if whoever wants
/// more coins begins there. Where another one sells what helps most, gold says there how much, and nothing is red.
/// </summary>
internal sealed class BuildingFlow : View
{
    private const double CountSeconds = 0.5;
    private const float Hop = 1.4f;
    private const double HopSeconds = 0.15;

    /// <summary>So long the player reads from where to where it has climbed.</summary>
    private const double SecondsToCompare = 2;

    private static readonly BoxLook Wide = Boxes.Plate with { Radius = BoxLook.Round };
    private static readonly BoxLook Narrowest = Wide with { Face = new Fade(Tones.Red.Light, Tones.Red.Base) };
    private static readonly TextStyle Golden = Letters.GreatIncome with { Size = 30 };

    private Role role;
    private double shown;

    /// <summary>What it let through before the latest purchases, until the player has seen by how much it has climbed.</summary>
    private double? before;
    private Animation? comparison;

    public BuildingFlow() => Chip.Add(this);

    /// <summary>What a building is for the player just now.</summary>
    private enum Role
    {
        Wide,
        Narrowest,

        /// <summary>It sells what helps most.</summary>
        Promising,
    }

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

    /// <summary>Whether another building of the line sells what helps most. Red would call the player away from that.</summary>
    public bool IsHelpedElsewhere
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
        var (wasNarrowest, coins) = (role == Role.Narrowest, Income.MostOf(Building));
        Judge();
        Show(shown);

        // Whoever has made another one wide enough sees at once where to go on.
        if (coins != shown || (!wasNarrowest && role == Role.Narrowest))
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

    private void Refresh()
    {
        Judge();
        Show(Income.MostOf(Building));
    }

    private void Judge() => role = !IsHelpedElsewhere && Income.FindBottleneck(Building.Line!) == Building ? Role.Narrowest
        : Promise > 0 ? Role.Promising
        : Role.Wide;

    /// <param name="coins">What it lets through.</param>
    private void Show(double coins)
    {
        shown = coins;

        // A total never has a coin; what the player gets has one everywhere.
        Chip.Icon = role == Role.Promising ? Icons.Coin : null;
        (Chip.Box, Chip.Style, Chip.Height, Chip.Text) = role switch
        {
            Role.Narrowest => (Narrowest, Letters.Caption, 36, Tell(coins)),
            Role.Promising => (Boxes.GoldenPlate, Golden, 44, AbilityText.OfIncome(Promise)),
            _ when before < coins => (Wide, Letters.MoreIncome, 42, Tell(coins)),
            _ => (Wide, Letters.Income, 36, AbilityText.PerMinute(coins)),
        };
    }

    private string Tell(double coins)
    {
        var now = AbilityText.PerMinute(coins);

        // What has hardly climbed reads the same before and after.
        return before is { } old && old < coins && AbilityText.PerMinute(old) != now ? AbilityText.OfClimb(old, coins) : now;
    }
}
