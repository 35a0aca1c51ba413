using System.Runtime.CompilerServices;
using Engine;

namespace Wicker.Toolbox;

/// <summary>
/// Lets an asynchronous method change sides: what is heavy goes on in the background, what touches the game in the main
/// thread. To wait for seconds there is Delay of the routines.
/// </summary>
public static class AsyncTools
{
    public static bool IsMainThread => Host.IsRunning && Host.Current.MainThread.IsHere;

    /// <summary>Goes on within the next frame.</summary>
    public static Awaiter ToMainThread(Host host) => new(host.MainThread.Post);

    /// <summary>Goes on in the background; in a game that steps without a window at once.</summary>
    public static Awaiter ToThreadPool(Host host) => new(proceed => host.Background.Run(() =>
    {
        proceed();
        return true;
    }));

    /// <summary>What stands behind "await": the rest of the method is handed on.</summary>
    public sealed class Awaiter(Action<Action> wait) : INotifyCompletion
    {
        public bool IsCompleted => false;

        public Awaiter GetAwaiter() => this;

        public void OnCompleted(Action continuation) => wait(continuation);

        public void GetResult()
        {
        }
    }
}
