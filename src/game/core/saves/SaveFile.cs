using Engine.Events;
using Engine.Log;
using Engine.Storage;

namespace Shaftwell.Core;

/// <summary>One file of the game's state. A change only marks it; it is written when the frame is over.</summary>
public sealed class SaveFile
{
    private readonly string path;
    private readonly Func<string> capture;
    private readonly SaveService service;
    private bool isMarked;
    private bool writesAlways;

    internal SaveFile(string path, Func<string> capture, SaveService service)
    {
        this.path = path;
        this.capture = capture;
        this.service = service;
    }

    /// <summary>Marks it whenever something tells that it changed.</summary>
    public SaveFile When(Event changed)
    {
        changed.Add(Mark);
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
        writesAlways = true;
        return this;
    }

    // Whether it may be saved is asked at the change, not when the frame is over.
    internal void Mark() => isMarked |= service.KeepsChanges && (writesAlways || service.IsSaveAllowed);

    internal void Unmark() => isMarked = false;

    /// <returns>Whether nothing is left to write.</returns>
    internal bool Write()
    {
        if (isMarked && Capture() is { } text)
        {
            isMarked = !SafeFile.Write(path, text);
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
