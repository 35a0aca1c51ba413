using Contexts.Signals;

namespace Shaftwell.Tutorial;

/// <summary>Asks for a tutorial by its id, and tells whether it may wait for its turn.</summary>
public sealed class StartTutorialSignal : Signal<string, bool>
{
    /// <summary>It comes when the player is ready to learn, after those that wait already.</summary>
    public void AskFor(string tutorialId) => Dispatch(tutorialId, true);

    /// <summary>It comes at once, or as soon as he has seen his reward. While another one runs it does not come at all.</summary>
    public void BeginNow(string tutorialId) => Dispatch(tutorialId, false);
}

public sealed class AddTutorialToQueueSignal : Signal<string>;

/// <summary>Starts the next tutorial that waits.</summary>
public sealed class ProcessTutorialQueueSignal : Signal;

public sealed class TutorialBeginSignal : Signal<string>;

/// <summary>Tells the tutorial's id and the index of the step that begins.</summary>
public sealed class TutorialStepSignal : Signal<string, int>;

public sealed class TutorialCompleteSignal : Signal<string>;

public sealed class TutorialAbortSignal : Signal<string>;
