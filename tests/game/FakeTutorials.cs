using Engine.Events;
using Shaftwell.Core;

namespace GameTests;

/// <summary>Stands in for all lessons: they run and are over as a test says.</summary>
public sealed class FakeTutorials : ITutorialService
{
    public Event<string> OnTutorialBeginEvent { get; } = new();

    public Event<string> OnTutorialCompleteEvent { get; } = new();

    public Event OnQueueEmptyEvent { get; } = new();

    public bool IsRunning { get; set; }

    public bool IsFollowed => IsRunning;

    public bool LeadsPlayer => IsRunning;

    public string? CurrentTutorialId => IsRunning ? "tutorial" : null;

    public int TutorialQueueLength => 0;

    public bool LetsPlay { get; set; }

    /// <summary>Whether the player has learnt everything.</summary>
    public bool IsDone { get; set; }

    public bool IsRunningAny(IEnumerable<string> tutorialIds) => IsRunning;

    public bool IsTutorialDone(string tutorialId) => IsDone;

    public void SetTutorialAsDone(string tutorialId) => OnTutorialCompleteEvent.Raise(tutorialId);

    public TutorialData GetTutorialData() => new();

    public void LoadTutorialData(TutorialData data)
    {
    }
}
