namespace Shaftwell.Core;

/// <summary>One file of the game's state. A change only marks it; it is written when the frame is over.</summary>
/// <param name="name">Its name in the game's folder.</param>
/// <param name="capture">Gives its text as of now.</param>
public sealed class SaveFile(string name, Func<string> capture)
{
    /// <summary>Whether it has changed since it was written.</summary>
    internal bool IsMarked { get; private set; }

    /// <summary>Whether it is written even while a tutorial holds the others back.</summary>
    internal bool CannotWait { get; private set; }

    /// <summary>Marks it whenever something tells that it changed.</summary>
    public SaveFile When(ListenerList<Action> changed)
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

    /// <summary>Lets it be written even while a tutorial holds the others back.</summary>
    public SaveFile Always()
    {
        CannotWait = true;
        return this;
    }

    internal void Write()
    {
        IsMarked = false;

        try
        {
            Host.Current.Files.Write(name, capture());
        }
        catch (Exception exception)
        {
            // An owner that fails must not keep the others from being saved.
            Journal.Error($"There is nothing to write to {name}", exception);
        }
    }

    private void Mark() => IsMarked = true;
}
