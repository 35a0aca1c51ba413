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

    /// <summary>A button that also says what it does has its price below that.</summary>
    protected override TextStyle DisabledStyle => Note.Length > 0 ? base.DisabledStyle : DisabledNoteStyle;

    protected override TextStyle DisabledNoteStyle =>
        isAffordable ? base.DisabledStyle : base.DisabledStyle with { Colour = Inks.Missing };
}
