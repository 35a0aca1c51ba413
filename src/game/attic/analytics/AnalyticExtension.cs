using Shaftwell.Services;

namespace Shaftwell.Attic;

/// <summary>
/// The way to one service outside that would hear of events. What comes before the service is ready waits. On a desktop
/// there is nothing at its end but the log.
/// </summary>
public abstract class AnalyticExtension
{
    private readonly Queue<(string Key, IReadOnlyDictionary<string, object>? Parameters)> queue = [];

    /// <summary>Whether the service is ready.</summary>
    public bool IsInitialize
    {
        get;
        set
        {
            field = value;
            SendQueue();
        }
    } = true;

    /// <summary>From any thread.</summary>
    public void TrackEvent(string key, IReadOnlyDictionary<string, object>? parameters)
    {
        lock (queue)
        {
            queue.Enqueue((key, parameters));
        }

        SendQueue();
    }

    protected virtual void LogEvent(string key, IReadOnlyDictionary<string, object>? parameters) =>
        SDKBundleLogs.Log($"{GetType().Name} hears of {key}");

    private void SendQueue()
    {
        lock (queue)
        {
            while (IsInitialize && queue.TryDequeue(out var next))
            {
                LogEvent(next.Key, next.Parameters);
            }
        }
    }
}
