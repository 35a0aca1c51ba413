using Engine.Events;
using Shaftwell.Core;

namespace Shaftwell.Tutorial;

/// <summary>
/// Remembers which tutorials are done. There is none to run yet, so the first one counts as done: the site would hold
/// its vehicles back for it.
/// </summary>
public sealed class TutorialService : ITutorialService
{
    private TutorialData data = new();

    public Event<string> OnTutorialBeginEvent { get; } = new();

    public Event<string> OnTutorialCompleteEvent { get; } = new();

    public bool IsRunning => CurrentTutorialId != null;

    public string? CurrentTutorialId => null;

    public int TutorialQueueLength => 0;

    public bool IsRunningAny(IEnumerable<string> tutorialIds) => tutorialIds.Contains(CurrentTutorialId);

    public bool IsTutorialDone(string tutorialId) =>
        tutorialId == MainTutorial.Id || data.TutorialIds.Contains(tutorialId);

    public void SetTutorialAsDone(string tutorialId)
    {
        if (!data.TutorialIds.Contains(tutorialId))
        {
            data.TutorialIds.Add(tutorialId);
        }
    }

    public TutorialData GetTutorialData() => data;

    public void LoadTutorialData(TutorialData data) => this.data = data;
}
