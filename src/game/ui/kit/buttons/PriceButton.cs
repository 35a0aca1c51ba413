using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>
/// Buys something. If the player has too little it turns grey, but can still be pressed to learn what is missing.
/// </summary>
public sealed class PriceButton : CandyButton
{
    private bool isAffordable = true;

    public PriceButton(SWUIButton? control = null)
        : base(control) => Icon = Icons.Coin;

    public bool IsAffordable
    {
        get => isAffordable;
        set
        {
            isAffordable = value;
            Dim(!value);
        }
    }

    protected override TextStyle DisabledStyle =>
        isAffordable ? base.DisabledStyle : base.DisabledStyle with { Colour = Inks.Missing };
}
