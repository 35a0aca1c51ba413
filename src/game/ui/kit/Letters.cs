namespace Shaftwell.Ui;

/// <summary>How texts are set. Nothing is smaller than 30 units.</summary>
public static class Letters
{
    private const float ThinEdge = 0.085f;
    private const float FullEdge = 0.105f;

    /// <summary>The one number that a window is about.</summary>
    public static readonly TextStyle Hero = Outlined(124, FullEdge, Inks.Gold);

    public static readonly TextStyle Title = Outlined(70, FullEdge, Inks.Cream);

    /// <summary>The player's coins.</summary>
    public static readonly TextStyle Counter = Outlined(64, FullEdge, 0xFFF0B0);

    public static readonly TextStyle Button = Outlined(50, FullEdge);

    /// <summary>The large buttons of a popup.</summary>
    public static readonly TextStyle Answer = Button with { Size = 62 };

    /// <summary>A price that is all its button says.</summary>
    public static readonly TextStyle Price = Button with { Size = 84 };

    /// <summary>What has just been earned, rising over the scene.</summary>
    public static readonly TextStyle Gain = Outlined(46, FullEdge, 0xFFD23E) with { Colour = 0xFFF6C8 };

    /// <summary>Names and numbers on dark or coloured ground.</summary>
    public static readonly TextStyle Bright = Outlined(42, ThinEdge);

    /// <summary>The number in a bar, the name below a button.</summary>
    public static readonly TextStyle Caption = Outlined(30, 0.115f);

    /// <summary>Coins a minute, at the top of the screen.</summary>
    public static readonly TextStyle Income = Caption with { Colour = Inks.Income };

    /// <summary>More of them: where they are promised, and on their way.</summary>
    public static readonly TextStyle MoreIncome = Income with { Size = 34 };

    /// <summary>Names on cream and white.</summary>
    public static readonly TextStyle Name = new() { Size = 42, Colour = Inks.Text };

    /// <summary>So much more income that it stands on gold.</summary>
    public static readonly TextStyle GreatIncome = Name with { Size = 38 };

    /// <summary>What stands alone on a card.</summary>
    public static readonly TextStyle Option = Name with { Size = 46 };

    public static readonly TextStyle Value = new() { Size = 36, Colour = Inks.Faint };

    public static readonly TextStyle Better = new() { Size = 37, Colour = Inks.Better };

    /// <summary>Whole sentences.</summary>
    public static readonly TextStyle Sentence = new() { Size = 36, IsHeavy = false, Colour = Inks.Text };

    public static readonly TextStyle FaintSentence = Sentence with { Colour = Inks.Faint };

    private static TextStyle Outlined(float size, float edge, Colour? foot = null) =>
        new() { Size = size, Edge = edge, Foot = foot, EdgeColour = Inks.Ink };
}
