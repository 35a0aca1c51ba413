using Contexts.Signals;

namespace Shaftwell.Tutorial;

/// <summary>Starts a tutorial by its id; the flag lets it wait while another one runs.</summary>
public sealed class StartTutorialSignal : Signal<string, bool>;

public sealed class AddTutorialToQueueSignal : Signal<string>;

/// <summary>Starts the next tutorial that waits.</summary>
public sealed class ProcessTutorialQueueSignal : Signal;

public sealed class TutorialBeginSignal : Signal<string>;

/// <summary>Tells the tutorial's id and the index of the step that begins.</summary>
public sealed class TutorialStepSignal : Signal<string, int>;

public sealed class TutorialCompleteSignal : Signal<string>;

public sealed class TutorialAbortSignal : Signal<string>;
