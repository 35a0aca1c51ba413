namespace Shaftwell.Ui;

/// <summary>A coloured label, a little tilted: a discount, or something new.</summary>
public sealed class Flag : Chip
{
    private Tone tone = Tones.Red;

    public Flag()
    {
        Height = 56;
        Box = BoxFor(tone);
        Style = Letters.Bright with { Size = 34 };
        Roll = -7;
    }

    public Tone Tone
    {
        get => tone;
        set
        {
            tone = value;
            Box = BoxFor(value);
        }
    }

    private static BoxLook BoxFor(Tone tone) => Boxes.Button(tone, 7, 17);
}
