namespace Shaftwell.Core;

public interface ITutorialConfig
{
    /// <summary>Whether the tutorial is switched off and counts as if it were done. It is shown all the same.</summary>
    bool IsTutorialDisabled(string tutorialId);
}
