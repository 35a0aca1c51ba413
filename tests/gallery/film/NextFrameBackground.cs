using Engine.Time;
using SkiaSharp;

namespace Gallery;

/// <summary>
/// Hands out what was painted with the next frame, just as threads beside a real game are never done at once. All else is
/// done at once: whoever saves may stand still until that is written.
/// </summary>
internal sealed class NextFrameBackground : IBackground
{
    private readonly InlineBackground atOnce = new();
    private readonly List<Action> painted = [];

    public Task<T> Run<T>(Func<T> work)
    {
        var done = atOnce.Run(work);

        if (typeof(T) != typeof(SKBitmap))
        {
            return done;
        }

        var result = new TaskCompletionSource<T>();
        painted.Add(() => result.SetFromTask(done));
        return result.Task;
    }

    public void HandOut()
    {
        painted.ForEach(static give => give());
        painted.Clear();
    }
}
