namespace Shaftwell.Ui;

/// <summary>
/// Buys something. If the player has too little it turns grey, but can still be pressed to learn what is missing.
/// </summary>
public class PriceButton : CandyButton
{
    /// <summary>Deep enough to be seen on white.</summary>
    private static readonly Shadow Halo = new(0xFFAA00, 0, 14);

    public PriceButton() => Icon = Icons.Coin;

    public bool IsAffordable
    {
        get;
        set
        {
            field = value;
            Dim(!value);
        }
    } = true;

    /// <summary>How much it tempts the player, as long as he can pay.</summary>
    public Appeal Appeal
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Tone = value == Appeal.Calm ? Tones.Sky : Tones.Green;
                Refresh();
            }
        }
    }

    /// <summary>A button that also says what it does has its price below that.</summary>
    protected override TextStyle DisabledStyle => Note.Length > 0 ? base.DisabledStyle : DisabledNoteStyle;

    protected override TextStyle DisabledNoteStyle =>
        IsAffordable ? base.DisabledStyle : base.DisabledStyle with { Colour = Inks.Missing };

    protected override BoxLook MakeBox(Tone tone, float height)
    {
        var box = base.MakeBox(tone, height);
        return Appeal == Appeal.Best ? box with { Shadow = Halo } : box;
    }
}

/// <summary>How strongly a price calls. Light and dark tell it, not only the colour.</summary>
public enum Appeal
{
    /// <summary>Whatever the player may want.</summary>
    Bright,

    /// <summary>For sale, but nothing that helps him now.</summary>
    Calm,

    /// <summary>Nothing helps him as much.</summary>
    Best,
}
