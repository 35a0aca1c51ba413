using Engine;
using Engine.Log;
using Engine.Scene;
using Engine.Time;

namespace Wicker.Services;

/// <summary>
/// Takes work from any thread and does it on the main thread, once a frame and in order. There is one for each game.
/// </summary>
public sealed class MainThreadDispatcher : Component, IUpdate
{
    private const string ObjectName = "_MainThreadDispatcher";

    private static readonly PerHost<MainThreadDispatcher?> Living = new(() => null);
    private static readonly PerHost<Queue<IEnumerator<Wait>>> Waiting = new(() => []);

    public static bool Exists => Living.Value.IsAlive();

    /// <summary>The living dispatcher, which is made when there is none. For the main thread only.</summary>
    public static MainThreadDispatcher Instance
    {
        get
        {
            if (!Exists)
            {
                Host.Current.Scene.Add(new SceneObject(ObjectName) { new MainThreadDispatcher() });
            }

            return Living.Value!;
        }
    }

    /// <summary>Starts the routine on the main thread, from any thread.</summary>
    public static void Enqueue(IEnumerator<Wait> routine)
    {
        var queue = Waiting.Value;

        lock (queue)
        {
            queue.Enqueue(routine);
        }
    }

    /// <summary>Does the work on the main thread, from any thread.</summary>
    public static void Enqueue(Action action) => Enqueue(ActionWrapper(action));

    public void Update()
    {
        // What this work adds itself is done in the same frame.
        while (TryTake(out var routine))
        {
            StartRoutine(routine);
        }
    }

    protected override void Wake()
    {
        if (Exists)
        {
            Journal.Warning($"There is a {nameof(MainThreadDispatcher)} already.");
            SceneObject.Destroy();
            return;
        }

        Living.Value = this;
    }

    protected override void Destroyed()
    {
        if (Living.Value == this)
        {
            Living.Value = null;
        }
    }

    private static bool TryTake(out IEnumerator<Wait> routine)
    {
        var queue = Waiting.Value;

        lock (queue)
        {
            return queue.TryDequeue(out routine!);
        }
    }

    private static IEnumerator<Wait> ActionWrapper(Action action)
    {
        action();
        yield break;
    }
}
