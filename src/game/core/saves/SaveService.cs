using Contexts.Injection;
using Engine;
using Engine.Log;
using Engine.Storage;
using Wicker.Payloads;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>
/// Keeps the game's state, a file for each model. Whoever has something to keep says so in one line, at the step of the
/// start-up that gives it back:
/// <code>Saves.Keep("tiers.data", Tiers.GetSaveData, Tiers.RestoreTierLevels).When(SaveTiersDataSignal);</code>
/// A change only marks a file. What changed within a frame is written when the frame is over, the coins last.
/// </summary>
public sealed class SaveService
{
    private readonly List<SaveFile> files = [];
    private bool keepsChanges;
    private bool forceSave;
    private bool wasSaveAllowed;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public AppEventsProvider AppEvents { get; set; } = null!;

    [Inject]
    public SaveAllSignal SaveAllSignal { get; set; } = null!;

    /// <summary>Set while a rank-up empties the site, so that nothing half-way is kept.</summary>
    public bool Pause { get; set; }

    public bool IsSaveAllowed => !(TutorialService.IsRunning || Pause) || forceSave;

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
        var path = Path.Combine(Host.Current.DataFolder, name);

        if (!Restore(path, restore, lost))
        {
            otherwise?.Invoke();
        }

        var file = new SaveFile(path, () => StoredTypes.Json.Write(capture()));
        files.Add(file);
        return file;
    }

    /// <summary>The game is as the player left it: from now on its changes are written.</summary>
    public void Begin()
    {
        keepsChanges = true;
        SaveAllSignal.Add(SaveAll);
        AppEvents.PauseEvent.Add(SaveOnLeaving);
        AppEvents.FocusEvent.Add(hasFocus => SaveOnLeaving(!hasFocus));
        AppEvents.QuitEvent.Add(() => SaveOnLeaving(true));
        Host.Current.FrameEnded += WriteMarked;
    }

    /// <summary>Writes everything now; forced, also during a rank-up. A tutorial that runs is never kept.</summary>
    public void SaveAll(bool force)
    {
        if (TutorialService.IsRunning || !keepsChanges)
        {
            return;
        }

        forceSave = force;
        files.ForEach(static file => file.Hurry());
        WriteMarked();
        forceSave = false;
    }

    /// <summary>Forgets the preferences and keeps no change any more: the developer's reset.</summary>
    public void ClearAll()
    {
        keepsChanges = false;
        Host.Current.Preferences.DeleteAll();
        Host.Current.Preferences.Flush();
    }

    private static bool Restore<T>(string path, Action<T> restore, string lost)
    {
        if (!File.Exists(path))
        {
            Journal.Info($"File doesn't exists: {path}");
            return false;
        }

        var text = "";

        try
        {
            text = File.ReadAllText(path);
            restore(StoredTypes.Json.Read<T>(text) ?? throw new InvalidDataException("It holds nothing."));
            return true;
        }
        catch (Exception exception)
        {
            Journal.Error(string.Format(lost, exception.Message, text, path));
            SafeFile.SetAside(path);
            return false;
        }
    }

    private void SaveOnLeaving(bool leaves)
    {
        if (leaves)
        {
            SaveAll(false);
        }
    }

    private void WriteMarked()
    {
        // A purchase may be what begins a tutorial: the frame in which it does is still kept whole.
        var isAllowed = IsSaveAllowed || (wasSaveAllowed && !Pause);
        wasSaveAllowed = IsSaveAllowed;

        // Until what was bought is on the disk, the coins that paid for it stay there as they were.
        if (keepsChanges && Write(isAllowed, purse: false))
        {
            Write(isAllowed, purse: true);
        }
    }

    private bool Write(bool isAllowed, bool purse)
    {
        var isKept = true;

        foreach (var file in files)
        {
            if (file.IsPurse == purse && (isAllowed || file.WritesAlways))
            {
                isKept &= file.Write() || file.WritesAlways;
            }
        }

        return isKept;
    }
}
