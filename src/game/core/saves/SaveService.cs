using Wicker.Payloads;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>
/// Keeps the game's state, a file for each model. Whoever has something to keep says so in one line, at the step of the
/// start-up that gives it back:
/// <code>Saves.Keep("tiers.data", Tiers.GetSaveData, Tiers.RestoreTierLevels).When(SaveTiersDataSignal);</code>
/// A change only marks the file. Whatever changed within a frame is kept when the frame is over, all of it or nothing: no
/// kill takes the coins without the goods.
/// </summary>
public sealed class SaveService(
    ITutorialService tutorialService, AppEventsProvider appEvents, SaveAllSignal saveAllSignal)
{
    /// <summary>Stocks of the site change all the time. A game that is killed sells again at most what left them since.</summary>
    private const double SecondsBetweenStocks = 30;

    private readonly List<SaveFile> files = [];
    private double nextStocks;
    private bool wasAllowed;

    /// <summary>Whether anything is kept just now: a lesson that would begin anew gives and takes everything once more.</summary>
    public bool IsSaveAllowed => !tutorialService.WouldBeginAnew;

    /// <summary>Gives a part of the game its saved state, and writes the file again whenever that part changes.</summary>
    /// <param name="name">The file.</param>
    /// <param name="capture">Gives the record that is to be written.</param>
    /// <param name="restore">Takes the record, or fails if it can't be right.</param>
    /// <param name="otherwise">What happens instead without a record.</param>
    /// <param name="lost">What the log says of an unreadable file: {0} is the reason, {1} the text, {2} the path.</param>
    public SaveFile Keep<T>(
        string name,
        Func<T> capture,
        Action<T> restore,
        Action? otherwise = null,
        string lost = "Couldn't load and parse: {2} ({0})")
    {
        if (!Host.Current.Files.Read(name, Restore, lost))
        {
            otherwise?.Invoke();
        }

        var file = new SaveFile(name, () => StoredTypes.Json.Write(capture()));
        files.Add(file);
        return file;

        void Restore(string text) =>
            restore(StoredTypes.Json.Read<T>(text) ?? throw new InvalidDataException("It holds nothing."));
    }

    /// <summary>
    /// The record that was kept last, for what cannot wait until its owner takes it. He tells what is wrong with the file.
    /// </summary>
    public static T? Peek<T>(string name)
    {
        try
        {
            return Host.Current.Files.Peek(name) is { } text ? StoredTypes.Json.Read<T>(text) : default;
        }
        catch (Exception)
        {
            return default;
        }
    }

    /// <summary>From now on changes are written. Files that are given back later follow from then on.</summary>
    public void Begin()
    {
        // A lesson may begin before this frame is over, and what the player is given until then is his.
        wasAllowed = IsSaveAllowed;
        nextStocks = Host.Current.Clock.Time + SecondsBetweenStocks;
        saveAllSignal.Add(SaveAll);
        appEvents.FocusEvent.Add(SaveOnLeaving);
        Host.Current.FrameEnded.Add(WriteMarked);
    }

    /// <summary>Keeps everything as it is now. A lesson that would begin anew is kept once it counts as done.</summary>
    public void SaveAll()
    {
        if (IsSaveAllowed)
        {
            WriteAll();
        }
    }

    /// <summary>
    /// Keeps a change that has gone through everything, as a rank-up does, also in the middle of a lesson. Even if the game is
    /// killed at once, the next start finds all that belongs to this frame or nothing.
    /// </summary>
    public void ForceSave()
    {
        WriteAll();
        Saveable.RequestForceSaveForAll();
    }

    /// <summary>He may never come back, so the stocks are due as well.</summary>
    private void SaveOnLeaving(bool hasFocus)
    {
        if (!hasFocus)
        {
            SaveAll();
            nextStocks = 0;
        }
    }

    private void WriteMarked()
    {
        KeepStocks();

        // A purchase may be what begins a tutorial: the frame in which it does is still kept whole.
        var isAllowed = IsSaveAllowed || wasAllowed;
        wasAllowed = IsSaveAllowed;

        foreach (var file in files)
        {
            if (file.IsMarked && (isAllowed || file.CannotWait))
            {
                file.Write();
            }
        }
    }

    private void KeepStocks()
    {
        var now = Host.Current.Clock.Time;

        if (now >= nextStocks && IsSaveAllowed)
        {
            nextStocks = now + SecondsBetweenStocks;
            Saveable.RequestForceSaveForAll();
        }
    }

    private void WriteAll() => files.ForEach(static file => file.Write());
}
