using Contexts.Injection;
using Engine;
using Engine.Log;
using Engine.Storage;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Shop;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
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
    private const double PauseAfterFailure = 5;

    private readonly List<SaveFile> files = [];
    private bool forceSave;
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
    public PrestigeService PrestigeService { get; set; } = null!;

    [Inject]
    public SkinPackService SkinPackService { get; set; } = null!;

    [Inject]
    public LocalizationService LocalizationService { get; set; } = null!;

    [Inject]
    public AppEventsProvider AppEvents { get; set; } = null!;

    [Inject]
    public SaveAllSignal SaveAllSignal { get; set; } = null!;

    [Inject]
    public SaveTiersDataSignal SaveTiers { get; set; } = null!;

    [Inject]
    public SaveBoostersServiceSignal SaveBoosters { get; set; } = null!;

    [Inject]
    public SaveIncomeMultiplierRVBonusSignal SaveIncomeMultiplier { get; set; } = null!;

    [Inject]
    public SavePowerfulVehiclesRvBonusSignal SavePowerfulVehicles { get; set; } = null!;

    [Inject]
    public SaveUpgradesSaleRvBonusSignal SaveUpgradesSale { get; set; } = null!;

    /// <summary>Set while a rank-up empties the site, so that nothing half-way is kept.</summary>
    public bool Pause { get; set; }

    public bool IsSaveAllowed => !(TutorialService.IsRunning || Pause) || forceSave;

    /// <summary>From the moment everything is restored until the developer's reset.</summary>
    internal bool KeepsChanges { get; private set; }

    /// <summary>Gives everything its saved state and from then on keeps what changes.</summary>
    public void Load()
    {
        // Files are written the other way round: the player's coins last.
        Keep("player.save", CapturePlayer, PlayerModel.RestoreSave).When(PlayerModel.Update);
        Keep("building.data", CaptureBuildings, RestoreBuildings).When(GameFlowModel.Update);
        Keep("OfflineService.data", () => OfflineService.SaveData, OfflineService.InitializeFromSavings)
            .When(OfflineService.SaveUpdate);
        PrestigeService.RecreateMissionsForLevel();
        Keep("prestige.data", PrestigeService.GetSaves, PrestigeService.Restore, "Lost prestige save {0}")
            .When(PrestigeService.Update);
        Keep("TutorialSave.data", TutorialService.GetTutorialData, TutorialService.LoadTutorialData)
            .When(TutorialService.OnTutorialCompleteEvent);
        const string lostSkins = "Lost skin pack settings save {0}";
        Keep("SkinPackSettings.data", SkinPackService.GetSaves, SkinPackService.Restore, lostSkins)
            .When(SkinPackService.Update);
        const string lostLanguage = "Lost localization save {0}";
        Keep("Localization.data", LocalizationService.GetSaves, LocalizationService.Restore, lostLanguage)
            .When(LocalizationService.Update)
            .Always();
        Keep("game.data", EnvironmentModel.GetData, EnvironmentModel.Restore, "Save was lost. Dump: {1}")
            .When(EnvironmentModel.Update, change => change != EnvironmentModel.Filled);

        EnvironmentModel.Ready = true;
        KeepsChanges = true;
        SaveAllSignal.Add(SaveAll);
        AppEvents.PauseEvent.Add(SaveOnLeaving);
        AppEvents.FocusEvent.Add(hasFocus => SaveOnLeaving(!hasFocus));
        AppEvents.QuitEvent.Add(() => SaveOnLeaving(true));
        Host.Current.FrameEnded += WriteMarked;
    }

    /// <summary>Writes everything now; forced, also during a rank-up. A tutorial that runs is never kept.</summary>
    public void SaveAll(bool force)
    {
        if (TutorialService.IsRunning)
        {
            return;
        }

        forceSave = force;
        files.ForEach(file => file.Mark());
        forceSave = false;
        SaveTiers.Dispatch(force);
        PrestigeService.SaveTutorial(force);
        SaveBoosters.Dispatch(force);
        SaveIncomeMultiplier.Dispatch(force);
        SavePowerfulVehicles.Dispatch(force);
        SaveUpgradesSale.Dispatch(force);
        nextAttempt = 0;
        WriteMarked();
    }

    /// <summary>Writes a feature's record now. Whoever must respect tutorials asks before.</summary>
    public void Save<T>(T data, string key) => SafeFile.Write(PathOf(key + ".data"), StoredTypes.Json.Write(data));

    /// <summary>Gives a feature its record back.</summary>
    /// <returns>Whether there was one that it could take.</returns>
    public bool Load<T>(string key, Action<T> restore) => Restore(PathOf(key + ".data"), restore);

    /// <summary>Forgets the preferences and keeps no change any more: the developer's reset.</summary>
    public void ClearAll()
    {
        KeepsChanges = false;
        files.ForEach(file => file.Unmark());
        Host.Current.Preferences.DeleteAll();
        Host.Current.Preferences.Flush();
    }

    private static string PathOf(string name) => Path.Combine(Host.Current.DataFolder, name);

    /// <param name="path">The file.</param>
    /// <param name="restore">Takes the record, or fails.</param>
    /// <param name="lost">What the log says if it cannot: {0} is the reason, {1} the text, {2} the path.</param>
    private static bool Restore<T>(string path, Action<T> restore, string lost = "Couldn't load and parse: {2} ({0})")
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

    /// <summary>Restores a part of the game from its file, which is written again whenever that part changes.</summary>
    private SaveFile Keep<T>(string name, Func<T> capture, Action<T> restore, string lost = "Lost save {0}")
    {
        var path = PathOf(name);
        Restore(path, restore, lost);
        var file = new SaveFile(path, () => StoredTypes.Json.Write(capture()), this);
        files.Add(file);
        return file;
    }

    private PlayerSave CapturePlayer() => new()
    {
        Level = PlayerModel.Level,
        Exp = PlayerModel.Experience,
        Soft = PlayerModel.Coins,
        Hard = PlayerModel.Hard,
        PrestigeCurrency = PlayerModel.PrestigeCurrency,
    };

    private Dictionary<UpgradeGroups, bool> CaptureBuildings() =>
        GameFlowModel.GetBuildings()
            .Where(building => building.Bought)
            .ToDictionary(building => building.Group, _ => true);

    private void RestoreBuildings(Dictionary<UpgradeGroups, bool> bought)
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

    private void SaveOnLeaving(bool leaves)
    {
        if (leaves)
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
            if (!files[i].Write())
            {
                // The files after it may hold the price of what this one could not keep: they wait too.
                nextAttempt = now + PauseAfterFailure;
                return;
            }
        }
    }
}
