using Contexts.Injection;
using Engine;
using Engine.Log;
using Shaftwell.Boosters;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Services;
using Shaftwell.Settings;
using Wicker.Commands;

namespace Shaftwell.Startup;

/// <summary>Everything is loaded: lets all who waited for it begin.</summary>
public sealed class StartAppCommand : ContextCommand
{
    [Inject]
    public AppStateModel AppStateModel { get; set; } = null!;

    [Inject]
    public RateUsService RateUsService { get; set; } = null!;

    [Inject]
    public SDKBundleService SdkBundleService { get; set; } = null!;

    [Inject]
    public InitSignal InitSignal { get; set; } = null!;

    [Inject]
    public MiningBoosterServiceTimersControlService BoostersTimerControl { get; set; } = null!;

    [Inject]
    public IRankUpReminderService RankUpReminderService { get; set; } = null!;

    [Inject]
    public PowerfulVehiclesRvBonusService PowerfulVehicles { get; set; } = null!;

    /// <summary>Begins to listen as soon as somebody asks for it.</summary>
    [Inject]
    public VIPBonusAnalytics VIPBonusAnalytics { get; set; } = null!;

    public override void Execute()
    {
        var device = Host.Current.Device;
        SdkBundleService.CheckPrivacyPolicy();
        Journal.Info($"deviceModel={device.Model} | OS={device.OperatingSystem}");
        StaffHeadOffice.UpdateAllStaff();
        BoostersTimerControl.Initialize();
        PowerfulVehicles.PauseTimers = false;
        InitSignal.Dispatch();
        AppStateModel.SetInitializedFlag(true);
        RankUpReminderService.Initialize();
        var detector = new ComponentClickDetector3D { DetectionLayers = ["Components"] };
        ContextView.Add(detector);
        ContextView.Add(new TappingHand(detector));
        RateUsService.Initialize();
    }
}
