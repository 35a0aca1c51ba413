using Contexts.Signals;
using Engine;
using Engine.Events;
using Engine.Log;
using Engine.Storage;

namespace Shaftwell.Core;

/// <summary>One file of the game's state. A change only marks it; it is written when the frame is over.</summary>
public sealed class SaveFile
{
    private const double PauseAfterFailure = 5;

    private readonly string path;
    private readonly Func<string> capture;
    private bool isMarked;
    private double nextAttempt;

    internal SaveFile(string path, Func<string> capture)
    {
        this.path = path;
        this.capture = capture;
    }

    /// <summary>Whether it holds the coins, which must not be on the disk before what they paid for.</summary>
    internal bool IsPurse { get; private set; }

    internal bool WritesAlways { get; private set; }

    /// <summary>Marks it whenever something tells that it changed.</summary>
    public SaveFile When(Event changed)
    {
        changed.Add(Mark);
        return this;
    }

    /// <inheritdoc cref="When(Event)"/>
    public SaveFile When(Signal changed)
    {
        changed.Add(Mark);
        return this;
    }

    /// <inheritdoc cref="When(Event)"/>
    public SaveFile When<T>(Signal<T> changed)
    {
        changed.Add(_ => Mark());
        return this;
    }

    /// <summary>Marks it whenever its owner names a change, or only for changes that count.</summary>
    public SaveFile When(Event<string> update, Predicate<string>? counts = null)
    {
        update.Add(change =>
        {
            if (counts == null || counts(change))
            {
                Mark();
            }
        });
        return this;
    }

    /// <summary>Lets it be written even while a tutorial or a rank-up holds the others back.</summary>
    public SaveFile Always()
    {
        WritesAlways = true;
        return this;
    }

    internal SaveFile AsPurse()
    {
        IsPurse = true;
        return this;
    }

    internal void Mark() => isMarked = true;

    /// <summary>Marks it and doesn't let it wait after a failure.</summary>
    internal void Hurry()
    {
        Mark();
        nextAttempt = 0;
    }

    /// <returns>Whether nothing is left to write.</returns>
    internal bool Write()
    {
        var now = Host.Current.Clock.RealTime;

        if (isMarked && now >= nextAttempt && Capture() is { } text)
        {
            isMarked = !SafeFile.Write(path, text);
            nextAttempt = isMarked ? now + PauseAfterFailure : 0;
        }

        return !isMarked;
    }

    // An owner that fails must not keep the others from being saved.
    private string? Capture()
    {
        try
        {
            return capture();
        }
        catch (Exception exception)
        {
            Journal.Error($"There is nothing to write to {path}", exception);
            isMarked = false;
            return null;
        }
    }
}
