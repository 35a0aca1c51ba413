namespace Shaftwell.Ui;

/// <summary>A bar that uncovers what fills it, for a filling with a pattern that must not move.</summary>
public sealed class ProgressbarFilled : ProgressbarView
{
    public ProgressbarFilled() => Filling.Anchor = Anchor.Fill;

    protected override void UpdateFill() => Filling.Filled = Shown;
}
