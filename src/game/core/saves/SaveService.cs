using System.Diagnostics.CodeAnalysis;
using Contexts.Injection;
using Engine;
using Engine.Log;
using Engine.Storage;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Tutorial;
using Wicker.Models;
using Wicker.Payloads;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>
/// Keeps the game's state, a file for each model. A change only marks its file; marked files are written when the frame
/// is over, the player's last. So a game that is killed at any moment may have given a purchase away, but never takes
/// the coins without it.
/// </summary>
public sealed class SaveService
{
    private const string Extension = ".data";
    private const double PauseAfterFailure = 5;

    private readonly List<SaveFile> files = [];
    private bool forceSave;
    private bool locked;
    private double nextAttempt;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public OfflineService OfflineService { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public ITriggerService Triggers { get; set; } = null!;

    [Inject]
    public SaveAllSignal SaveAllSignal { get; set; } = null!;

    [Inject]
    public AppEventsProvider AppEvents { get; set; } = null!;

    /// <summary>Set while a rank-up empties the site, so that nothing half-way is kept.</summary>
    public bool Pause { get; set; }

    public bool IsSaveAllowed => !(TutorialService.IsRunning || Pause) || forceSave;

    /// <summary>Gives everything its saved state and from then on keeps what changes.</summary>
    public void Load()
    {
        ListFiles();
        files.ForEach(Restore);
        EnvironmentModel.Ready = true;
        FollowChanges();
    }

    /// <summary>Writes everything now. While a tutorial runs there is nothing to keep.</summary>
    public void SaveAll(bool force)
    {
        if (TutorialService.IsRunning)
        {
            return;
        }

        forceSave = force;
        files.ForEach(Mark);
        nextAttempt = 0;
        WriteMarked();
        forceSave = false;
    }

    /// <summary>Writes a feature's record now. Whoever must respect tutorials asks before.</summary>
    public void Save<T>(T data, string key, bool isExplicit = false, string extension = Extension) =>
        SafeFile.Write(PathOf(key + extension), isExplicit ? StoredTypes.Json.Write(data) : Json.Write(data));

    /// <summary>Reads a feature's record, if there is one that can be read.</summary>
    public bool Load<T>(
        string key,
        [MaybeNullWhen(false)] out T save,
        bool isExplicit = false,
        string extension = Extension)
    {
        var path = PathOf(key + extension);
        save = default;

        if (!File.Exists(path))
        {
            Journal.Info($"File doesn't exists: {path}");
            return false;
        }

        try
        {
            var text = File.ReadAllText(path);
            save = isExplicit ? StoredTypes.Json.Read<T>(text) : Json.Read<T>(text);
            return save != null;
        }
        catch (Exception exception)
        {
            Journal.Error($"Couldn't load and parse: {path}. {exception.Message}");
            SafeFile.SetAside(path);
            return false;
        }
    }

    /// <summary>Forgets the preferences and writes nothing any more: the developer's reset.</summary>
    public void ClearAll()
    {
        locked = true;
        files.ForEach(file => file.IsMarked = false);
        Host.Current.Preferences.DeleteAll();
        Host.Current.Preferences.Flush();
    }

    private static string PathOf(string name) => Path.Combine(Host.Current.DataFolder, name);

    private static T Read<T>(string text) =>
        Json.Read<T>(text) ?? throw new InvalidDataException($"There is no {typeof(T).Name} in it.");

    // In the order of restoring. Files are written the other way round: the player's coins last.
    private void ListFiles()
    {
        files.Add(new SaveFile(
            "player.save",
            () => Json.Write(new PlayerSave
            {
                Level = PlayerModel.Level,
                Exp = PlayerModel.Experience,
                Soft = PlayerModel.Coins,
                Hard = PlayerModel.Hard,
                ADS = PlayerModel.EnableADS,
                PrestigeCurrency = PlayerModel.PrestigeCurrency,
            }),
            text => PlayerModel.RestoreSave(Read<PlayerSave>(text))));
        files.Add(new SaveFile(
            "building.data",
            () => Json.Write(GameFlowModel.GetBuildings()
                .Where(building => building.Bought)
                .ToDictionary(building => building.Group, _ => true)),
            text => RestoreBuildings(Read<OrderedDictionary<UpgradeGroups, bool>>(text))));
        files.Add(new SaveFile(
            "OfflineService.data",
            () => Json.Write(OfflineService.SaveData),
            text => OfflineService.InitializeFromSavings(Read<OfflineService.SaveDataClass>(text))));
        files.Add(new SaveFile(
            "prestige.data",
            () => Json.Write(Triggers.GetSaves()),
            text => Triggers.Restore(Read<PrestigeMissionsSave>(text))));
        files.Add(new SaveFile(
            "TutorialSave.data",
            () => Json.Write(TutorialService.GetTutorialData()),
            text => TutorialService.LoadTutorialData(Read<TutorialData>(text))));
        files.Add(new SaveFile(
            "game.data",
            () => EnvironmentModel.GetData(),
            text => EnvironmentModel.Restore(Read<Dictionary<string, int>>(text))));
    }

    private void RestoreBuildings(OrderedDictionary<UpgradeGroups, bool> bought)
    {
        foreach (var (group, isBought) in bought)
        {
            if (GameFlowModel.GetBuilding(group) is { } building)
            {
                building.Bought = isBought;
                building.Update.Raise("upgrade");
            }
        }
    }

    private void Restore(SaveFile file)
    {
        var path = PathOf(file.Name);

        if (!File.Exists(path))
        {
            return;
        }

        try
        {
            file.Restore(File.ReadAllText(path));
        }
        catch (Exception exception)
        {
            Journal.Error($"{file.Name} was lost; its part of the game begins anew. {exception.Message}");
            SafeFile.SetAside(path);
        }
    }

    // Only now: what changed while the files were read is on the disk already.
    private void FollowChanges()
    {
        Follow(EnvironmentModel.Update, "game.data", ignored: "fill");
        Follow(((IModel)PlayerModel).Update, "player.save");
        Follow(GameFlowModel.Update, "building.data");
        Follow(((IModel)Triggers).Update, "prestige.data");
        OfflineService.SaveUpdate.Add(() => Mark("OfflineService.data"));
        TutorialService.OnTutorialCompleteEvent.Add(_ => Mark("TutorialSave.data"));
        SaveAllSignal.Add(SaveAll);
        AppEvents.PauseEvent.Add(isPaused => SaveOnLeaving(!isPaused));
        AppEvents.FocusEvent.Add(SaveOnLeaving);
        AppEvents.QuitEvent.Add(() => SaveOnLeaving(false));
        Host.Current.FrameEnded += WriteMarked;
    }

    private void Follow(TextEvent update, string name, string? ignored = null) => update.Add(change =>
    {
        if (change != ignored)
        {
            Mark(name);
        }
    });

    private void Mark(string name) => Mark(files.Find(file => file.Name == name)!);

    // Whether saving is allowed is asked at the change, not when the frame ends.
    private void Mark(SaveFile file)
    {
        if (!locked && (IsSaveAllowed || file.WritesAlways))
        {
            file.IsMarked = true;
        }
    }

    private void SaveOnLeaving(bool isHere)
    {
        if (!isHere)
        {
            SaveAll(false);
        }
    }

    private void WriteMarked()
    {
        var now = Host.Current.Clock.RealTime;

        if (now < nextAttempt)
        {
            return;
        }

        for (var i = files.Count - 1; i >= 0; i--)
        {
            if (!files[i].IsMarked)
            {
                continue;
            }

            if (files[i].Capture() is { } text && !SafeFile.Write(PathOf(files[i].Name), text))
            {
                // The files after it may hold the price of what this one could not keep: they wait too.
                nextAttempt = now + PauseAfterFailure;
                return;
            }

            files[i].IsMarked = false;
        }
    }
}
