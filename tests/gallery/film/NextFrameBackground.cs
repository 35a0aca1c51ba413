using Engine.Time;

namespace Gallery;

/// <summary>Hands out what was done with the next frame, just as threads beside a real game are never done at once.</summary>
internal sealed class NextFrameBackground : IBackground
{
    private readonly List<Action> done = [];

    public Task<T> Run<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>();

        try
        {
            var value = work();
            done.Add(() => result.SetResult(value));
        }
        catch (Exception exception)
        {
            done.Add(() => result.SetException(exception));
        }

        return result.Task;
    }

    public void HandOut()
    {
        Action[] results = [.. done];
        done.Clear();
        Array.ForEach(results, static give => give());
    }
}
