using Engine.Log;

namespace Engine.Time;

/// <summary>Work from anywhere that must run on the main thread, once a frame and in order.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly Queue<(SendOrPostCallback Work, object? State)> waiting = [];
    private int thread = Environment.CurrentManagedThreadId;

    /// <summary>
    /// Whether the caller is in it. That this is the present context says nothing: it is so in the background, too, for
    /// the way back.
    /// </summary>
    public bool IsHere => Environment.CurrentManagedThreadId == thread;

    public void Post(Action work) => Post(_ => work(), null);

    public override void Post(SendOrPostCallback work, object? state)
    {
        lock (waiting)
        {
            waiting.Enqueue((work, state));
        }
    }

    public override SynchronizationContext CreateCopy() => this;

    internal void Drain()
    {
        thread = Environment.CurrentManagedThreadId;

        // What this work posts itself waits for the next frame, so that no chain can hold the frame up.
        for (var left = CountWaiting(); left > 0; left--)
        {
            (SendOrPostCallback Work, object? State) next;

            lock (waiting)
            {
                next = waiting.Dequeue();
            }

            try
            {
                next.Work(next.State);
            }
            catch (Exception exception)
            {
                Journal.Error("Work for the main thread failed", exception);
            }
        }
    }

    private int CountWaiting()
    {
        lock (waiting)
        {
            return waiting.Count;
        }
    }
}
