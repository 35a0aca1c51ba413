namespace Shaftwell.Ui;

/// <summary>The usual bar: what fills it grows, and is round at both ends.</summary>
public class ProgressbarSliced : ProgressbarView
{
    protected override void UpdateFill()
    {
        Filling.Active = Shown > 0;

        // Never narrower than it is high, or its round ends would be squeezed.
        Filling.Width = MathF.Max(ActualSize.X * Shown, ActualSize.Y);
    }
}
