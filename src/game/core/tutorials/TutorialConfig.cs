using System.Text.Json.Serialization;
using Wicker.Models;

namespace Shaftwell.Core;

public interface ITutorialConfig
{
    /// <summary>Whether the tutorial is switched off and counts as if it were done. It is shown all the same.</summary>
    bool IsTutorialDisabled(string tutorialId);
}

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

public sealed class TutorialConfigData
{
    [JsonRequired]
    public List<string> DisabledTutorialIds { get; set; } = [];
}
