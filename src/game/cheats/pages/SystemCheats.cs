using Shaftwell.Returning;
using Shaftwell.Scene;
using Shaftwell.Services;
using Shaftwell.Ui;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>Begins the game anew, and switches what helps to look into it.</summary>
[CheatClass("System"), CheatSortingOrder(200), CheatColorScheme(CheatColorSchemes.OrangeAndBlack)]
public sealed class SystemCheats
{
    private readonly Event profilerToggled = new();
    private readonly Event reportsToggled = new();
    private readonly Event qualityChanged = new();

    [Inject] public UserReportModel UserReportModel { get; set; } = null!;
    [Inject] public MailSupportModel MailSupportModel { get; set; } = null!;
    [Inject] public SDKBundleService SDKBundleService { get; set; } = null!;
    [Inject] public DailyBonusModel DailyBonusModel { get; set; } = null!;
    [Inject] public QualityAdaptationModel QualityAdaptationModel { get; set; } = null!;

    private static PerformanceMonitor? Profiler =>
        Host.Current.Scene.First<PerformanceMonitor>();

    [DebugGroup, CheatMethod("profiler_toggle", "Display Profiler", CheatMethodTypes.Toggle), CheatQuickAccess]
    [CheatDependencies("profiler_get", "profiler_listen")]
    public void FlipProfiler()
    {
        if (Profiler is { } profiler)
        {
            profiler.Active = !profiler.Active;
        }
        else
        {
            Journal.Error("Profiler not found!");
        }

        profilerToggled.Raise();
    }

    [DebugGroup, CheatMethod("profiler_get", "", DataGetter), HideCheatView]
    public bool IsProfilerShown() => Profiler is { Active: true };

    [DebugGroup, CheatMethod("profiler_listen", "", Listener)]
    public void ListenProfiler(Action callback, bool isOn) => profilerToggled.Listen(callback, isOn);

    [DebugGroup, CheatMethod("hitbox_toggle", "UI Hitbox Graphics", CheatMethodTypes.Toggle)]
    [CheatDependencies("hitbox_get", "hitbox_listen")]
    public void FlipHitboxes() => SWUISettings.Def.SetDebugDraw(!ShowsHitboxes());

    [DebugGroup, CheatMethod("hitbox_get", "", DataGetter), HideCheatView]
    public bool ShowsHitboxes() => SWUISettings.Def.DebugDraw;

    [DebugGroup, CheatMethod("hitbox_listen", "", Listener)]
    public void ListenHitboxes(Action callback, bool isOn) => SWUISettings.Def.OnDebugDrawChanged.Listen(callback, isOn);

    [DebugGroup, CheatMethod("rep_toggle", "Allow crash reports", CheatMethodTypes.Toggle), CheatDependencies("rep_get", "rep_listen")]
    public void FlipReports()
    {
        UserReportModel.IsOn = !UserReportModel.IsOn;
        reportsToggled.Raise();
    }

    [DebugGroup, CheatMethod("rep_get", "", DataGetter), HideCheatView]
    public bool AllowsReports() => UserReportModel.IsOn;

    [DebugGroup, CheatMethod("rep_listen", "", Listener)]
    public void ListenReports(Action callback, bool isOn) => reportsToggled.Listen(callback, isOn);

    [DebugGroup, CheatMethod("next_day_set", "Set Next Day", Operation)]
    public void SetNextDay() => DailyBonusModel.SetNextDay();

    [DebugGroup, CheatMethod("reset_game", "Reset Game", Operation), CheatColorScheme(CheatColorSchemes.RedAndWhite)]
    public void ResetGame() => GameReset.Run();

    [DebugGroup, CheatMethod("show_rv", "Show RV ad", Operation)]
    public void ShowVideo() =>
        SDKBundleService.ShowAd("", static isEarned => Journal.Info($"Received RV reward is {isEarned}"));

    [ErrorReport, CheatMethod("send_error_reporting", "Send Error Reporting", Operation)]
    [CheatColorScheme(CheatColorSchemes.BlueAndWhite)]
    public void SendReport() => new UserReport { Summary = MailSupportModel.FittedDeviceId }.Save();

    [Quality, CheatMethod("adapt_time_get", "Time to adapt", DataGetter), CheatDependencies("fps_listen")]
    public float GetTimeToAdapt() => QualityAdaptationModel.TimeToAdapt;

    [Quality, CheatMethod("adapt_time_set", "Set time to adapt", Operation)]
    public void SetTimeToAdapt(float time) => Change(() => QualityAdaptationModel.TimeToAdapt = time);

    [Quality, CheatMethod("lower_fps_get", "Lower FPS threshold", DataGetter), CheatDependencies("fps_listen")]
    public float GetLowerFps() => QualityAdaptationModel.LowerFpsThreshold;

    [Quality, CheatMethod("lower_fps_set", "Set lower FPS", Operation)]
    public void SetLowerFps(float value) => Change(() => QualityAdaptationModel.LowerFpsThreshold = value);

    [Quality, CheatMethod("upper_fps_get", "Upper FPS threshold", DataGetter), CheatDependencies("fps_listen")]
    public float GetUpperFps() => QualityAdaptationModel.UpperFpsThreshold;

    [Quality, CheatMethod("upper_fps_set", "Set upper FPS", Operation)]
    public void SetUpperFps(float value) => Change(() => QualityAdaptationModel.UpperFpsThreshold = value);

    [Quality, CheatMethod("fps_listen", "", Listener)]
    public void ListenQuality(Action callback, bool isOn) => qualityChanged.Listen(callback, isOn);

    private void Change(Action change)
    {
        change();
        qualityChanged.Raise();
    }

    private sealed class DebugGroup() : CheatGroup("debug", "Debug");

    private sealed class ErrorReport() : CheatGroup("error_report", "Error Reporting");

    private sealed class Quality() : CheatGroup("quality_adapt", "Quality Adaptation");
}
