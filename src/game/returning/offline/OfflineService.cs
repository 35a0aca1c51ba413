using Contexts;
using Contexts.Injection;
using Engine;
using Engine.Events;
using Engine.Scene;
using Wicker.Models;
using Wicker.Tools;

namespace Shaftwell.Returning;

/// <summary>Measures how long the player was away.</summary>
public sealed class OfflineService : Model
{
    private const long Never = -1;

    /// <summary>Shorter absences, in seconds, do not count as such.</summary>
    private const float RetentionMin = 300;

    /// <summary>The exit time is new and wants to be saved.</summary>
    public Event SaveUpdate { get; } = new();

    /// <summary>The player is back.</summary>
    public Event BackFromOfflineUpdate { get; } = new();

    /// <summary>The seconds of the last absence; negative when the device's clock was set back.</summary>
    public float OfflineSeconds { get; private set; }

    /// <summary>The same, but 0 for a short absence.</summary>
    public float OfflineSecondsWithRetention { get; private set; }

    [Inject(Name = ContextKeys.ContextView)]
    public SceneObject ContextView { get; set; } = null!;

    public SaveDataClass SaveData { get; private set; } = new();

    private static long Now => DateTimeHelper.TotalSeconds(Host.Current.Clock.UtcNow);

    [PostConstruct]
    public void PostConstruct() => ContextView.AddNew<ProviderBehaviour>().ApplicationFocus.Add(FocusChanged);

    /// <summary>Goes on from the saved exit time.</summary>
    public void InitializeFromSavings(SaveDataClass? save)
    {
        SaveData = save ?? SaveData;
        Recalculate();
    }

    private void FocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            Recalculate();
            return;
        }

        SaveData.ExitGameSeconds = Now;
        SaveUpdate.Raise();
    }

    private void Recalculate()
    {
        if (SaveData.ExitGameSeconds == Never)
        {
            return;
        }

        OfflineSeconds = Now - SaveData.ExitGameSeconds;
        OfflineSecondsWithRetention = OfflineSeconds < RetentionMin ? 0 : OfflineSeconds;
        BackFromOfflineUpdate.Raise();
    }

    /// <summary>What the file "OfflineService.data" keeps.</summary>
    public sealed class SaveDataClass
    {
        /// <summary>When the game last lost the focus, in seconds since 1970; -1 if it never did.</summary>
        public long ExitGameSeconds { get; set; } = Never;
    }
}
