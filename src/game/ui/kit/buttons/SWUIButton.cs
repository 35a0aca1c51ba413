using Engine.Canvas;
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>The button behind everything in the game that can be pressed. Each of its clicks is heard.</summary>
public sealed class SWUIButton : Button
{
    /// <summary>What a click sounds like; without it the button is silent.</summary>
    public SoundProfile? ClickSound { get; set; } = Sounds.Click;

    public override void Click()
    {
        if (IsUsable)
        {
            SoundManager.Instance?.PlaySound(ClickSound);
        }

        base.Click();
    }
}
