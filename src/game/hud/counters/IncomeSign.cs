using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>How many more coins a minute the player earns, or how many times as many. The more they are, the greater it is.</summary>
public sealed class IncomeSign : Chip
{
    private const double CountSeconds = 0.25;

    private double shown;

    /// <summary>What the site earned without them.</summary>
    private double before;

    public IncomeSign()
    {
        Icon = Icons.Coin;
        Box = Boxes.GoldenPlate;
        Anchor = Anchor.Centre;
        Add(new TakesRoom(SignRank.News));
    }

    /// <summary>How much joy it deserves.</summary>
    public Feast Feast { get; private set; }

    /// <summary>Springs up, or nods if the player reads it already, and counts on.</summary>
    /// <param name="coins">All that it tells.</param>
    /// <param name="income">What the site earns with them.</param>
    /// <param name="feast">How much joy they deserve.</param>
    /// <param name="largest">How high its letters may be.</param>
    public void Show(double coins, double income, Feast feast, float largest)
    {
        var isNew = shown == 0;

        if (isNew)
        {
            // What ends later, such as a boost, was no part of what he bought.
            before = income - coins;
        }

        if (isNew || feast > Feast)
        {
            Dress(feast, largest);
        }

        // From nothing there would be nothing to read at first.
        Write(isNew ? coins / 2 : shown);
        this.Animate("coins", () => shown, Write, coins).Over(CountSeconds).With(Ease.OutQuad);
        this.SpringOrNod(isNew);
    }

    /// <summary>It has been read, and other signs may come.</summary>
    public void TakeNoRoom() => Get<TakesRoom>()!.Destroy();

    private void Write(double coins)
    {
        shown = coins;
        Text = Feast == Feast.Triumph
            ? Localization.GetTranslation("upgrade_income_times", AbilityText.Times(1 + (coins / before)))
            : AbilityText.OfIncome(coins);
    }

    /// <summary>Each size is painted as large as it is seen.</summary>
    private void Dress(Feast feast, float largest)
    {
        Feast = feast;
        float size = feast switch { Feast.Small => 54, Feast.Large => 72, Feast.Huge => 92, _ => 98 };
        size = MathF.Min(largest, WideScreen.HasSides ? 1.2f * size : size);
        Style = Letters.GreatIncome with { Size = size };
        Height = size * 1.2f;
    }
}
