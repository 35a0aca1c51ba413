using System.Collections.Concurrent;
using Engine;
using Engine.Scene;
using Engine.Time;

namespace Wicker.Services;

/// <summary>
/// Hands work over to a game's main thread. Threads that no game has started, such as those of a plug-in, mean the game
/// that the player sees: of all that live, the first one.
/// </summary>
public sealed class MainThreadDispatcher : Component, IUpdate
{
    private static readonly ConcurrentQueue<Action> FromOutside = new();
    private static MainThreadDispatcher? instance;

    /// <summary>Whether any game takes such work now.</summary>
    public static bool Exists => instance != null;

    /// <summary>From any thread: the work is done within the next frames, in order, or as soon as there is a game.</summary>
    public static void Enqueue(Action work)
    {
        if (Host.IsRunning)
        {
            Host.Current.MainThread.Post(work);
        }
        else
        {
            FromOutside.Enqueue(work);
        }
    }

    /// <summary>From any thread: runs a routine of the game.</summary>
    public static void Enqueue(IEnumerator<Wait> routine) => Enqueue(() => Host.Current.Routines.Start(routine));

    public void Update()
    {
        // The game whose place it was may have ended.
        TakeFreePlace();

        while (instance == this && FromOutside.TryDequeue(out var work))
        {
            Host.Current.MainThread.Post(work);
        }
    }

    protected override void Wake() => TakeFreePlace();

    protected override void Destroyed() => Interlocked.CompareExchange(ref instance, null, this);

    private void TakeFreePlace() => Interlocked.CompareExchange(ref instance, this, null);
}
