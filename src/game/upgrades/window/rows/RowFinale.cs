using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>A row shines golden for a moment, and light sweeps over it.</summary>
internal sealed class RowFinale
{
    private const double SecondsToShine = 1.1;
    private const double SecondsToFade = 0.25;

    private readonly UiLinearShine light = new() { IsSingle = true, Margin = 10 };

    private readonly Graphic gold = new()
    {
        Look = Boxes.GoldenCard with { Face = new Fade(Tones.Yellow.Light, Tones.Yellow.Base) },
        Anchor = Anchor.Fill,
        IsInLayout = false,
        TakesTaps = false,
    };

    public RowFinale(UpgradeRow row)
    {
        row.Add(gold);

        // The gold lies above the row's paper, and below all that can be read.
        gold.SiblingIndex = 1;
        row.Add(light);
    }

    public void Begin()
    {
        light.Play = true;
        gold.AnimateAlpha(0).From(1).After(SecondsToShine).Over(SecondsToFade);
    }
}
