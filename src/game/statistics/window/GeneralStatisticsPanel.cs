using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Statistics;

/// <summary>What the whole site earns, and how many vehicles drive on it.</summary>
public sealed class GeneralStatisticsPanel : View
{
    private const string IncomeTextValue = "{0}<size=34> / {1}</size>";

    private static readonly TextStyle Figure = Letters.Bright with { Size = 66 };

    private readonly Label generalIncomeText = new()
    {
        Style = Figure with { Foot = Inks.Gold }, Align = Placing.Start,
    };

    private readonly Label totalVehiclesAmountText = new() { Style = Figure, Align = Placing.Start };

    private readonly Label incomeOfExchange = new() { Style = Letters.Name with { Size = 40 } };

    public GeneralStatisticsPanel()
    {
        var look = BuildingLook.Of(UpgradeGroups.Exchange);
        Exchange = new Card
        {
            Padding = new Edges(18, 8, 24, 14), Spacing = 14, Across = Placing.Middle,
            Content =
            {
                new Image { Sprite = look.Icon, Size = new Vector2(56) },
                new Label(look.Title) { Style = Letters.Name with { Size = 34 }, Share = 1, Align = Placing.Start },
                incomeOfExchange,
            },
        };
    }

    /// <summary>What it pays beside the lines, so that the parts make up the whole. It is there as soon as it pays anything.</summary>
    public Card Exchange { get; }

    /// <summary>The plates on which it writes.</summary>
    public Element CreatePlates() => new Row
    {
        Spacing = 16,
        Content = { this, Plate(Icons.Coins, generalIncomeText, 5), Plate(Icons.Dumper, totalVehiclesAmountText, 3) },
    };

    public void SetGeneralIncomeText(double value) => generalIncomeText.Text = WriteIncome(value);

    public void SetIncomeOfExchange(double value)
    {
        Exchange.Active = value > 0;
        incomeOfExchange.Text = WriteIncome(value);
    }

    public void SetVehiclesAmount(int value) => totalVehiclesAmountText.Text = StringHelper.Fill("{0}", value);

    private static string WriteIncome(double value) => StringHelper.Fill(
        IncomeTextValue,
        StringHelper.ToIdleFormat(value),
        Localization.GetTranslation("statpanel_section2_text_2"));

    private static Card Plate(Sprite icon, Label figure, float share)
    {
        figure.Share = 1;
        return new Card
        {
            Box = Boxes.Plate with { Radius = 36 }, Share = share, Height = 116, Padding = new Edges(18, 0, 18, 0),
            Spacing = 18, Across = Placing.Middle,
            Content = { new Image { Sprite = icon, Size = new Vector2(102) }, figure },
        };
    }
}
