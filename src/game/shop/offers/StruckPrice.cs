using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>What something costs at other times, struck through.</summary>
public sealed class StruckPrice : Label
{
    /// <summary>Of the line, seen from the letters: it leaves the digits readable.</summary>
    private const float Thickness = 0.12f;

    /// <param name="price">What it costs then.</param>
    /// <param name="style">Its letters, where it does not stand on paper.</param>
    public StruckPrice(string price, TextStyle? style = null)
        : base(price)
    {
        Style = style ?? Letters.Value with { Size = 62 };
        Add(new Graphic
        {
            Look = Boxes.Filling(Tones.Red),
            Anchor = Anchor.Across,
            Height = Thickness * Style.Size,
            Roll = 6,
        });
    }
}
