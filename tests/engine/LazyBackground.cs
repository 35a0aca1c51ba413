using Engine.Time;

namespace EngineTests;

/// <summary>Works only when it is told to.</summary>
public sealed class LazyBackground : IBackground
{
    private readonly List<Action> waiting = [];

    public Task<T> Run<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>();
        waiting.Add(() => result.SetResult(work()));
        return result.Task;
    }

    /// <returns>How much there was to do.</returns>
    public int Finish()
    {
        var count = waiting.Count;
        waiting.ForEach(work => work());
        waiting.Clear();
        return count;
    }
}
