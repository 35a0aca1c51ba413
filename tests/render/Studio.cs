using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Engine;
using Render;
using SkiaSharp;

namespace RenderTests;

/// <summary>One hidden window for all tests. It only lives on one thread, so whoever draws does it there.</summary>
public sealed class Studio : IDisposable
{
    public const int Width = 180;
    public const int Height = 320;

    private readonly BlockingCollection<Action> work = [];
    private readonly Thread thread;
    private HiddenWindow? window;

    public Studio()
    {
        thread = new Thread(Work);
        thread.Start();
    }

    /// <summary>Lets a test draw a game of its own; without a display it is skipped.</summary>
    public void Run(Action<Host> test)
    {
        Assert.SkipUnless(Display.IsThere, "There is no display.");
        var done = new TaskCompletionSource();
        work.Add(() =>
        {
            try
            {
                window ??= new HiddenWindow(Width, Height);
                using var host = new Host(new HostOptions { DataFolder = Path.GetTempPath() });
                using var scope = host.Enter();
                host.Screen.Resize(Width, Height);
                test(host);
                done.SetResult();
            }
            catch (Exception exception)
            {
                done.SetException(exception);
            }
        });

        try
        {
            done.Task.Wait();
        }
        catch (AggregateException exception)
        {
            ExceptionDispatchInfo.Throw(exception.InnerException!);
        }
    }

    /// <param name="picture">What is shown.</param>
    /// <param name="wait">Whether all of it must be there, which a player does not wait for.</param>
    public SKBitmap Take(GamePicture picture, bool wait = true)
    {
        picture.Draw(wait);
        return window!.TakePicture();
    }

    public void Dispose()
    {
        work.CompleteAdding();
        thread.Join();
        work.Dispose();
    }

    private void Work()
    {
        foreach (var next in work.GetConsumingEnumerable())
        {
            next();
        }

        window?.Dispose();
    }
}
