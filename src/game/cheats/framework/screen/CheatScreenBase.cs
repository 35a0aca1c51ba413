namespace Shaftwell.Cheats;

/// <summary>What is seen as a whole or not at all: the screen and each of its pages.</summary>
public abstract class CheatScreenBase : CheatViewBase
{
    /// <summary>What is switched on and off with it.</summary>
    protected virtual Element Canvas => this;

    public bool IsShown => Canvas.Active;

    public virtual void Show(bool isShown) => Canvas.Active = isShown;
}
