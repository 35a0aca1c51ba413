using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>The red cross on the corner of a window.</summary>
public sealed class CloseButton : RoundButton
{
    public CloseButton()
        : base(104, 0.56f)
    {
        Control.ClickSound = Sounds.Back;
        Anchor = Anchor.TopRight;
        Pivot = new Vector2(0.5f);
        Tone = Tones.Red;
        Icon = Icons.Close;
    }
}
