namespace Engine.Input;

/// <summary>What the player's hands did and no frame has seen yet.</summary>
internal sealed class InputQueue
{
    /// <summary>
    /// So many clicks may wait for their frames. Who clicks on faster than a slow machine draws would soon wait for minutes until his
    /// latest click counts.
    /// </summary>
    private const int MostClicks = 3;

    private readonly List<InputEvent> waiting = [];
    private readonly List<int> changed = [];

    public void Add(InputEvent next)
    {
        waiting.Add(next);

        if (IsClick(next) && waiting.Count(IsClick) > MostClicks)
        {
            DropOldestClick();
        }
    }

    public void BeginFrame() => changed.Clear();

    /// <summary>
    /// Gives what comes next, if it belongs to this frame: however quick a click is, the game sees it down for one frame, where it
    /// went down, and up in a later one.
    /// </summary>
    public bool TryTake(out InputEvent next)
    {
        next = waiting.FirstOrDefault();

        if (waiting.Count == 0 || (next.MayWait && changed.Contains(next.Control)))
        {
            return false;
        }

        waiting.RemoveAt(0);

        if (next.ChangesWhatIsHeld)
        {
            changed.Add(next.Control);
        }

        return true;
    }

    private static bool IsClick(InputEvent next) => next.Kind == InputKind.Pressed && next.Control == (int)Key.MouseLeft;

    private void DropOldestClick()
    {
        var oldest = waiting.FindIndex(IsClick);
        var end = waiting.FindIndex(oldest, static last => last.Kind == InputKind.Released && last.Control == (int)Key.MouseLeft);

        // A mouse and a finger may both press before one of them lets go.
        if (end >= 0)
        {
            waiting.RemoveAt(end);
        }

        waiting.RemoveAt(oldest);
    }
}
