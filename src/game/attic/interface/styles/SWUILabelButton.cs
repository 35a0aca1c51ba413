using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>A button that takes its face and height by number.</summary>
public sealed class SWUILabelButton : CandyButton
{
    public SWUILabelButton() => Validate();

    public int SpriteId
    {
        get;
        set
        {
            field = value;
            Validate();
        }
    }

    public int HeightId
    {
        get;
        set
        {
            field = value;
            Validate();
        }
    }

    private void Validate()
    {
        Tone = SWUIButtonStyles.GetSpriteById(SpriteId);
        Height = SWUIButtonStyles.GetHeightById(HeightId);
    }
}
