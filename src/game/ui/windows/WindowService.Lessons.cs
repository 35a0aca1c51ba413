using Engine.Log;

namespace Shaftwell.Ui;

/// <content>Makes room for lessons: what is open leaves, what the lesson does not need waits until it is over.</content>
public sealed partial class WindowService
{
    /// <summary>What nobody has asked for, in the order in which it came.</summary>
    private readonly List<OpenWindowRequest> unasked = [];
    private IReadOnlyList<Type>? listedWindows = [];
    private bool blocksListed = true;
    private bool hidesNextWindow;

    public void TutorialStartHideWindows()
    {
        // Whoever asked before the tutorial has to wait, too; its own steps ask later.
        foreach (var request in delayed)
        {
            if (Book.Find(request.Type) is { } template)
            {
                SlotOf(template.Layer).HoldBack(request, atEnd: true);
            }
        }

        delayed.Clear();
        HideWindows();
    }

    public void OpenInTurn(OpenWindowRequest request)
    {
        unasked.Add(request);
        OpenWindowFromTutorialQueue();
    }

    /// <summary>Whether the player does nothing that a window could disturb, and would see it open.</summary>
    private bool IsSiteFree =>
        !TutorialService.IsTeaching && !AppState.IsCovered && !IsOpening && !OpenWindows.Any();

    private void HideWindows()
    {
        hidesNextWindow = IsOpening;

        if (!OpenWindows.Any())
        {
            return;
        }

        foreach (var slot in slots.ToList())
        {
            slot.RestoreTutorialWindowOptions();
            CloseWindow(slot, checkForQueue: false);

            // Those that had waited for the open window come back before it.
            slot.AfterTutorials.InsertRange(0, slot.TakeQueue());
        }
    }

    private void FollowLessons()
    {
        BlockWindowsSignal.Add(BlockWindows);

        // A lesson allows the windows that it needs. Any other that opened by itself could hide what the player is to tap.
        TutorialService.OnTutorialBeginEvent.Add(_ => BlockWindows([], false));
        TutorialService.OnTutorialCompleteEvent.Add(CompleteTutorialHandler);
        TutorialService.OnQueueEmptyEvent.Add(OpenWindowFromTutorialQueue);
    }

    private void CompleteTutorialHandler(string tutorialId)
    {
        BlockWindows(null, false);
        OpenWindowFromTutorialQueue();
    }

    /// <summary>A tutorial keeps the player on his way; notices, and the way out of the game, are never blocked.</summary>
    private bool IsWindowBlocked(OpenWindowRequest request, WindowSlot slot) =>
        slot.Layer != WindowLayers.System && listedWindows?.Contains(request.Type) == blocksListed;

    private void Refuse(OpenWindowRequest request, WindowSlot slot)
    {
        // Not until the next window closes: it would open in the middle of the lesson.
        if (TutorialService.IsRunning)
        {
            slot.HoldBack(request, atEnd: true);
        }

        Journal.Info(
            $"Window {request.Type?.Name} is blocked from showing\n"
            + "Call BlockWindowSignal.Dispatch(null, false) to unblock all windows");
    }

    /// <summary>
    /// When nothing else is to be seen, brings back what tutorials have held up, one window a layer. After all of them comes
    /// what nobody has asked for, each alone.
    /// </summary>
    private void OpenWindowFromTutorialQueue()
    {
        if (!IsSiteFree)
        {
            return;
        }

        foreach (var slot in slots.ToList())
        {
            slot.AfterTutorials.RemoveAll(static request => request.IsOutdated);

            if (slot.AfterTutorials.Count > 0)
            {
                var request = slot.AfterTutorials[0];
                slot.AfterTutorials.RemoveAt(0);
                OpenWindow(request);
            }
        }

        while (IsSiteFree && !TutorialService.LetsPlay && unasked.Count > 0)
        {
            var request = unasked[0];
            unasked.RemoveAt(0);
            OpenWindow(request);
        }
    }

    private void BlockWindows(IReadOnlyList<Type>? windows, bool blockListed)
    {
        listedWindows = windows == null ? null : [.. windows];
        blocksListed = blockListed;
    }
}
