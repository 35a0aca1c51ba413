namespace Shaftwell.Tutorial;

/// <summary>Which windows may open once a step is over.</summary>
public enum FinalActions
{
    /// <summary>The same as before.</summary>
    None = 0,

    BlockAll = 1,

    /// <summary>At the end of a lesson they may anyway.</summary>
    UnblockAll = 2,
}
