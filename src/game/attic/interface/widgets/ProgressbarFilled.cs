using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>A bar that uncovers what fills it, for a filling with a pattern that must not move. Those of the game grow.</summary>
public sealed class ProgressbarFilled : ProgressbarView
{
    public ProgressbarFilled() => Filling.Anchor = Anchor.Fill;

    protected override void UpdateFill() => Filling.Filled = Shown;
}
