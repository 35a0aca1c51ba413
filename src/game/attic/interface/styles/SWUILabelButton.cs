using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>A button that takes its face and height by number.</summary>
public sealed class SWUILabelButton : CandyButton
{
    private int spriteId;
    private int heightId;

    public SWUILabelButton() => Validate();

    public int SpriteId
    {
        get => spriteId;
        set
        {
            spriteId = value;
            Validate();
        }
    }

    public int HeightId
    {
        get => heightId;
        set
        {
            heightId = value;
            Validate();
        }
    }

    private void Validate()
    {
        Tone = SWUIButtonStyles.GetSpriteById(spriteId);
        Height = SWUIButtonStyles.GetHeightById(heightId);
    }
}
