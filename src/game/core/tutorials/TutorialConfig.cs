using Wicker.Models;

namespace Shaftwell.Core;

/// <summary>The tutorials that a developer has switched off.</summary>
public sealed class TutorialConfig(SaveTutorialConfigSignal saveTutorialConfigSignal) : Model, ITutorialConfig
{
    private TutorialConfigData data = new();

    public bool IsTutorialDisabled(string tutorialId) => data.DisabledTutorialIds.Contains(tutorialId);

    public IReadOnlyList<string> GetDisabledTutorials() => data.DisabledTutorialIds;

    public void DisableTutorial(string tutorialId)
    {
        if (!IsTutorialDisabled(tutorialId))
        {
            data.DisabledTutorialIds.Add(tutorialId);
            Tell("disabled");
        }
    }

    public void EnableTutorial(string tutorialId)
    {
        if (data.DisabledTutorialIds.Remove(tutorialId))
        {
            Tell("enabled");
        }
    }

    public TutorialConfigData GetData() => data;

    public void Restore(TutorialConfigData data) => this.data = data;

    private void Tell(string change)
    {
        Update.Raise(change);
        saveTutorialConfigSignal.Dispatch();
    }
}
