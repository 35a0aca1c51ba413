using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>A bar that uncovers what fills it, for a filling with a pattern that must not move. Those of the game grow.</summary>
public sealed class ProgressbarFilled : ProgressbarView
{
    private readonly Element uncovered = new() { Anchor = Anchor.AlongLeft, ClipsChildren = true };

    public ProgressbarFilled()
    {
        Add(uncovered);
        uncovered.SiblingIndex = 0;
        uncovered.Add(Filling);
    }

    protected override void UpdateFill()
    {
        uncovered.Width = ActualSize.X * Shown;
        Filling.Width = ActualSize.X;
    }
}
