using Engine;

namespace Wicker.Services;

/// <summary>Hands work over to the game's main thread.</summary>
public static class MainThreadDispatcher
{
    /// <summary>From any thread that works for the game: runs once the next frame begins, in the order of the calls.</summary>
    public static void Enqueue(Action work) => Host.Current.MainThread.Post(work);
}
