using System.Text.Json.Serialization;
using Wicker.Models;
using Wicker.Tools;

namespace Shaftwell.Returning;

/// <summary>
/// Measures how long the player was away. It remembers when he was last there, frame by frame, so that neither a kill nor
/// a computer that falls asleep can hide an absence or let it count twice.
/// </summary>
public sealed class OfflineService(SceneObject contextView) : Model
{
    private const long Never = -1;

    /// <summary>Shorter absences, in seconds, do not count as such.</summary>
    private const float RetentionMin = 300;

    /// <summary>How old the saved date may be, in seconds.</summary>
    private const long LongestUnsaved = 60;

    private long lastSaved;

    /// <summary>The exit time is new and wants to be saved.</summary>
    public Event SaveUpdate { get; } = new();

    /// <summary>The player is back.</summary>
    public Event BackFromOfflineUpdate { get; } = new();

    /// <summary>The seconds of the last absence; negative when the device's clock was set back.</summary>
    public float OfflineSeconds { get; private set; }

    /// <summary>The same, but 0 for a short absence.</summary>
    public float OfflineSecondsWithRetention { get; private set; }

    public SaveDataClass SaveData { get; private set; } = new();

    private static long Now => DateTimeHelper.TotalSeconds(Host.Current.Clock.UtcNow);

    [PostConstruct]
    public void PostConstruct()
    {
        var provider = contextView.AddNew<ProviderBehaviour>();
        provider.ApplicationFocus.Add(FocusChanged);
        provider.Frame.Add(SeePlayer);
    }

    /// <summary>Goes on from the saved exit time, if there is one.</summary>
    public void InitializeFromSavings(SaveDataClass? save)
    {
        SaveData = save ?? SaveData;
        Recalculate();
    }

    /// <summary>Keeps when he was last there. Whoever owes him something for an absence has to do it in the same frame.</summary>
    public void Save()
    {
        lastSaved = Now;
        SaveUpdate.Raise();
    }

    private void FocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            Recalculate();
            return;
        }

        Stamp();
        Save();
    }

    private void SeePlayer()
    {
        if (Now - SaveData.ExitGameSeconds >= RetentionMin)
        {
            Recalculate();
        }

        Stamp();

        if (Math.Abs(Now - lastSaved) >= LongestUnsaved)
        {
            Save();
        }
    }

    private void Recalculate()
    {
        if (SaveData.ExitGameSeconds < 0)
        {
            return;
        }

        OfflineSeconds = Now - SaveData.ExitGameSeconds;
        OfflineSecondsWithRetention = OfflineSeconds < RetentionMin ? 0 : OfflineSeconds;
        Stamp();

        // What is told now must not be told again after a kill: the next frame saves.
        lastSaved = 0;
        BackFromOfflineUpdate.Raise();
    }

    private void Stamp() => SaveData.ExitGameSeconds = Now;

    /// <summary>What the file "OfflineService.data" keeps.</summary>
    public sealed class SaveDataClass
    {
        /// <summary>When the player was last there, in seconds since 1970; -1 if he never was.</summary>
        [JsonRequired]
        public long ExitGameSeconds { get; set; } = Never;
    }
}
