using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>The house's button in white, so that it can have any colour.</summary>
internal sealed class CheatButton : CandyButton
{
    private static readonly Colour Plain = 0x3F8CF0;

    public CheatButton(string text = "")
    {
        Tone = Tones.White;
        Tint = Plain;
        Size = new Vector2(0, 96);
        Letters = new Label(text) { Style = new TextStyle { Size = 42 } };
        Content.Add(Letters);
    }

    public Label Letters { get; }
}
