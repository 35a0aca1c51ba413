using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>How many more coins a minute the player earns. The more they are, the greater it is.</summary>
public sealed class IncomeSign : Chip
{
    private const double CountSeconds = 0.25;

    private readonly float largest;
    private double shown;

    /// <param name="largest">How high its letters may be.</param>
    public IncomeSign(float largest)
    {
        this.largest = largest;
        Icon = Icons.Coin;
        Anchor = Anchor.Centre;
        Add(new TakesRoom(SignRank.News));
    }

    /// <summary>How much joy it deserves.</summary>
    public Feast Feast { get; private set; }

    /// <summary>Springs up, or nods if the player reads it already, and counts on.</summary>
    public void Show(double coins, Feast feast)
    {
        var isNew = shown == 0;

        if (isNew)
        {
            // From nothing there would be nothing to read at first.
            Write(coins / 2);
        }

        this.Animate("coins", () => shown, Write, coins).Over(CountSeconds).With(Ease.OutQuad);
        this.SpringOrNod(isNew);

        if (isNew || feast > Feast)
        {
            Dress(feast);
        }
    }

    /// <summary>It has been read, and other signs may come.</summary>
    public void TakeNoRoom() => Get<TakesRoom>()!.Destroy();

    private void Write(double coins)
    {
        shown = coins;
        Text = AbilityText.OfIncome(coins);
    }

    /// <summary>Each size is painted as large as it is seen.</summary>
    private void Dress(Feast feast)
    {
        Feast = feast;
        var isGreat = feast > Feast.Small;
        var size = MathF.Min(largest, feast switch { Feast.Small => 54, Feast.Large => 72, _ => 92 });
        Style = (isGreat ? Letters.GreatIncome : Letters.MoreIncome) with { Size = size };
        Box = isGreat ? Boxes.GoldenPlate : Boxes.Plate with { Radius = BoxLook.Round };
        Height = size * 1.2f;
    }
}
