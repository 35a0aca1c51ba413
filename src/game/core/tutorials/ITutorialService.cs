namespace Shaftwell.Core;

/// <summary>Walks the player through the game; features hold back while it does.</summary>
public interface ITutorialService
{
    Event<string> OnTutorialBeginEvent { get; }

    Event<string> OnTutorialCompleteEvent { get; }

    /// <summary>
    /// Raised whenever somebody has looked for the next tutorial, and none runs or waits: again and again, therefore. The last one that
    /// waited may have had nothing to say, so this can come without the end of one.
    /// </summary>
    Event OnQueueEmptyEvent { get; }

    bool IsRunning { get; }

    /// <summary>Whether the player has begun to follow the tutorial that runs.</summary>
    bool IsFollowed { get; }

    /// <summary>Whether the player is told what to do. A tutorial can also run while he uses the game as he likes.</summary>
    bool LeadsPlayer { get; }

    string? CurrentTutorialId { get; }

    /// <summary>
    /// Whether the next start would begin a tutorial anew, and so nothing of it is kept. Until the player follows it there is nothing to
    /// undo: he may have left for the night before it came. One may count as done before its last words, and what it has given him is his.
    /// </summary>
    bool WouldBeginAnew => IsFollowed && (CurrentTutorialId is not { } current || !IsTutorialDone(current));

    /// <summary>How many tutorials wait for their turn.</summary>
    int TutorialQueueLength { get; }

    /// <summary>Whether the player has just been taught or feasted, and shall play before anything else speaks to him.</summary>
    bool LetsPlay { get; }

    /// <summary>Whether the player is being taught, or is about to be.</summary>
    bool IsTeaching => IsRunning || (TutorialQueueLength > 0 && !LetsPlay);

    bool IsRunningAny(IEnumerable<string> tutorialIds);

    bool IsTutorialDone(string tutorialId);

    void SetTutorialAsDone(string tutorialId);

    TutorialData GetTutorialData();

    void LoadTutorialData(TutorialData data);
}
