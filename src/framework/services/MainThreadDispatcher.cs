using Engine;

namespace Wicker.Services;

/// <summary>Hands work over to the game's main thread.</summary>
public static class MainThreadDispatcher
{
    /// <summary>From any thread of the game: the work is done when the next frame begins, in order.</summary>
    public static void Enqueue(Action work) => Host.Current.MainThread.Post(work);
}
