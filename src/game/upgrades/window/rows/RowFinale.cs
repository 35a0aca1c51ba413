using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>A row shines golden for a moment, light sweeps over it, and below its bar stands what the player has earned there.</summary>
internal sealed class RowFinale
{
    public const double Seconds = SecondsToRead + SecondsToFade;

    private const double SecondsToRead = 1.1;
    private const double SecondsToFade = 0.25;

    private readonly UiLinearShine light = new() { IsSingle = true, Margin = 10 };

    private readonly Graphic gold = new()
    {
        Look = Boxes.GoldenCard with { Face = new Fade(Tones.Yellow.Light, Tones.Yellow.Base) },
        Anchor = Anchor.Fill,
        IsInLayout = false,
        TakesTaps = false,
    };

    private readonly Chip sum = new()
    {
        Icon = Icons.Coin,
        Style = Letters.MoreIncome with { Size = 46 },
        Height = 58,
        Anchor = Anchor.Bottom,
        Pivot = new Vector2(0.5f, 1),
        Alpha = 0,
        LetsTapsThrough = true,
    };

    public RowFinale(UpgradeRow row)
    {
        row.Add(gold);

        // Above its paper, and below all that can be read.
        gold.SiblingIndex = 1;
        row.Add(light);
        row.Progressbar.Add(sum);
    }

    /// <param name="gain">How many more coins a minute.</param>
    public void Begin(double gain)
    {
        light.Play = true;
        Fade(gold);
        sum.Text = AbilityText.OfIncome(gain);
        sum.Active = sum.Text != "";
        sum.SpringOrNod(isNew: true);
        Fade(sum);
    }

    private static void Fade(Element thing) => thing.AnimateAlpha(0).From(1).After(SecondsToRead).Over(SecondsToFade);
}
