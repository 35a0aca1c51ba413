namespace Shaftwell.Ui;

/// <summary>What somebody says, with his name on a small sign below.</summary>
public sealed class SpeechPanel : Column
{
    private static readonly BoxLook Paper = new()
    {
        Radius = 40,
        Shadow = new Shadow(Inks.Ink.WithAlpha(0.4f), 10, 9),
        Edge = 5,
        Lip = 10,
        LipColour = 0xE0BE88,
        Face = new Fade(0xFFFFFF, 0xFFEFD2),
    };

    private static readonly Edges Usual = new(44, 40, 44, 50);
    private static readonly Edges AboveFinger = Usual with { Top = 30, Bottom = 86 };

    /// <summary>Few words fill it, and many get smaller letters.</summary>
    private readonly Label speech = new()
    {
        Style = Letters.Sentence with { Size = 58, IsHeavy = true }, Align = Placing.Start, IsSentence = true,
    };

    public SpeechPanel()
    {
        Width = 700;
        Along = Placing.Middle;
        Padding = Usual;
        Box = Paper;
        Add(speech);
    }

    public string Text
    {
        get => speech.Text;
        set => speech.Text = value;
    }

    /// <summary>Whether nobody stands beside it: then it is a notice.</summary>
    public bool IsAlone
    {
        set => speech.Align = value ? Placing.Middle : Placing.Start;
    }

    /// <summary>Whether a finger points at its foot. The words stay above that, however many they are.</summary>
    public bool HasFinger
    {
        set => Padding = value ? AboveFinger : Usual;
    }

    /// <summary>How much has been said.</summary>
    public int VisibleLetters
    {
        get => speech.VisibleLetters;
        set => speech.VisibleLetters = value;
    }

    public int LetterCount => speech.LetterCount;
}
