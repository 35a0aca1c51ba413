using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>
/// Guards lessons from windows that they have no use for, and brings these back when the player is free again. After them comes
/// what nobody has asked for.
/// </summary>
/// <param name="tutorials">The lessons.</param>
/// <param name="slots">The places of all layers; each has a queue for the time after the lessons.</param>
/// <param name="isSiteFree">Whether the player does nothing that a window could disturb, and would see it open.</param>
/// <param name="open">Opens a window.</param>
internal sealed class LessonGuard(
    ITutorialService tutorials, IReadOnlyList<WindowSlot> slots, Func<bool> isSiteFree, Action<OpenWindowRequest> open)
{
    /// <summary>What nobody has asked for, in the order in which it came.</summary>
    private readonly List<OpenWindowRequest> unasked = [];

    private TutorialStepWindowSettings settings = new([], true);

    public void FollowLessons()
    {
        // A lesson allows the windows that it needs. Any other that opened by itself could hide what the player is to tap.
        tutorials.OnTutorialBeginEvent.Add(_ => BlockWindows([], false));
        tutorials.OnTutorialCompleteEvent.Add(CompleteTutorialHandler);
        tutorials.OnQueueEmptyEvent.Add(OpenWindowFromTutorialQueue);
    }

    public void BlockWindows(IReadOnlyList<Type>? windows, bool blockListed) => settings = new(windows, blockListed);

    /// <summary>
    /// A tutorial keeps the player on his way. What it refuses comes after it: with the next window that closes it would come
    /// in the middle of the lesson. Notices, and the way out of the game, are never blocked.
    /// </summary>
    public bool IsWindowBlocked(OpenWindowRequest request, WindowSlot slot)
    {
        if (slot.Layer == WindowLayers.System || settings.BlockedWindowIds?.Contains(request.Type) != settings.BlockSelectedWindows)
        {
            return false;
        }

        // Whoever has tapped for it would not know any more, minutes later, why it opens.
        if (tutorials.IsRunning && (request.Options.WindowOptions.IsOwed || !Host.Current.Input.HasTapped))
        {
            slot.HeldBack.AddOptionsToQueue(request, atEnd: true);
        }

        Journal.Info(
            $"Window {request.Type?.Name} is blocked from showing\n"
            + "Call BlockWindowSignal.Dispatch(null, false) to unblock all windows");
        return true;
    }

    /// <inheritdoc cref="IMiningWindowService.OpenInTurn"/>
    public void OpenInTurn(OpenWindowRequest request)
    {
        unasked.Add(request);
        OpenWindowFromTutorialQueue();
    }

    /// <summary>Brings back one window a layer, and then what nobody has asked for, each alone.</summary>
    public void OpenWindowFromTutorialQueue()
    {
        if (isSiteFree())
        {
            slots.ToList().ForEach(BringBack);
        }

        while (isSiteFree() && unasked.Find(IsItsTurn) is { } request)
        {
            unasked.Remove(request);
            open(request);
        }
    }

    private void BringBack(WindowSlot slot)
    {
        if (slot.HeldBack.FindNext(MayComeBack) is { } request)
        {
            slot.HeldBack.Remove(request);
            open(request);
        }
    }

    private bool MayComeBack(OpenWindowRequest request) => request.Options.WindowOptions.IsOwed || !tutorials.IsTeaching;

    private bool IsItsTurn(OpenWindowRequest request) =>
        request.Options.WindowOptions.IsOwed || !(tutorials.IsTeaching || tutorials.LetsPlay);

    private void CompleteTutorialHandler(string tutorialId)
    {
        BlockWindows(null, false);
        OpenWindowFromTutorialQueue();
    }
}
