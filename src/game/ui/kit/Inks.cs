namespace Shaftwell.Ui;

/// <summary>The colours of letters, lines and shadows.</summary>
public static class Inks
{
    /// <summary>All outlines and shadows.</summary>
    public static readonly Colour Ink = 0x1B2340;

    /// <summary>Text on cream and white.</summary>
    public static readonly Colour Text = 0x2B3158;

    /// <summary>Text that matters less.</summary>
    public static readonly Colour Faint = 0x6F6686;

    /// <summary>Fine lines on cream and white.</summary>
    public static readonly Colour Line = ((Colour)0xC99F62).WithAlpha(0.55f);

    /// <summary>A better value, on cream and white.</summary>
    public static readonly Colour Better = 0x23831A;

    /// <summary>What cannot get better, on pale gold.</summary>
    public static readonly Colour Complete = 0xA36A08;

    /// <summary>What the player cannot pay.</summary>
    public static readonly Colour Missing = 0xB81E38;

    /// <summary>The same on dark ground, where he reads what he has.</summary>
    public static readonly Colour Short = 0xFF8A7A;

    /// <summary>Text on what cannot be used.</summary>
    public static readonly Colour Disabled = 0x4F5975;

    /// <summary>The foot of white titles.</summary>
    public static readonly Colour Cream = 0xFFF3C4;

    /// <summary>The foot of large numbers, and names that shine.</summary>
    public static readonly Colour Gold = 0xFFE37A;

    /// <summary>Income, over the scene.</summary>
    public static readonly Colour Income = 0xA9F25C;
}
