namespace Shaftwell.Core;

public interface ITutorialConfig
{
    /// <summary>Whether the tutorial is switched off and counts as if it were done.</summary>
    bool IsTutorialDisabled(string tutorialId);
}

/// <inheritdoc cref="ITutorialConfig"/>
public sealed class TutorialConfig : ITutorialConfig
{
    public bool IsTutorialDisabled(string tutorialId) => false;
}
