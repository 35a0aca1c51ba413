namespace Shaftwell.Ui;

/// <summary>Something on the screen that a tap has spread out, and that the back key folds.</summary>
public interface IFoldable
{
    /// <returns>Whether it was spread out.</returns>
    bool TryFold();
}
