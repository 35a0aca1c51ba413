using Engine.Scene;

namespace Engine;

/// <content>Whether the player looks at the game, and how it ends.</content>
public sealed partial class Host
{
    /// <summary>Whether the player wants to leave: no further step then, but <see cref="Quit"/>.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>Whether the game stands still, because the player does not look.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>The player minimises the window: from now on the game stands still, as one in a pocket does.</summary>
    public void PutAside() => ChangePause(true);

    /// <summary>The player comes back to a game that was put aside, and it goes on.</summary>
    public void TakeUp() => ChangePause(false);

    /// <summary>Lets a game that stands still remind the player of itself. Its owner asks for it now and then.</summary>
    public void ShowDueNotices()
    {
        using var scope = Enter();

        if (IsPaused && notices?.ShowDue() == true)
        {
            KeepAll();
        }
    }

    /// <summary>
    /// The player closes the window. That ends the game, unless somebody has to tell him something first and he can see it.
    /// </summary>
    public void Close()
    {
        using var scope = Enter();
        IsLeaving |= IsPaused || !Scene.AllRunning<ICloseHandler>().Any(static handler => handler.HoldsBack());
    }

    /// <summary>Asks for the end of the game.</summary>
    public void Leave() => IsLeaving = true;

    /// <summary>Ends the game as a phone would: it is put aside and quits; then all is destroyed in order.</summary>
    public void Quit()
    {
        using var scope = Enter();
        PutAside();
        Scene.ListOf<IQuitHandler>().Call(static handler => handler.Quitting(), "quit");
        Scene.Clear();
        KeepAll();
    }

    /// <summary>Tells all who listen. Without a change nobody hears of it.</summary>
    private void ChangePause(bool paused)
    {
        if (IsPaused == paused)
        {
            return;
        }

        using var scope = Enter();
        IsPaused = paused;
        Scene.ListOf<IPauseHandler>().Call(paused, static (handler, paused) => handler.PauseChanged(paused), "pause");
        KeepAll();
    }

    /// <summary>The player is leaving, or looks away: whatever has changed is on the disk when this returns.</summary>
    private void KeepAll()
    {
        FrameEnded.Raise();
        files?.Finish();
    }
}
