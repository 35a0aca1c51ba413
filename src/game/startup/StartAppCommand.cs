using Shaftwell.Boosters;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Services;
using Shaftwell.Settings;
using Wicker.Commands;

namespace Shaftwell.Startup;

/// <summary>Everything is loaded: lets all who waited for it begin.</summary>
public sealed class StartAppCommand(
    AppStateModel appStateModel,
    RateUsService rateUsService,
    SDKBundleService sdkBundleService,
    InitSignal initSignal,
    MiningBoosterServiceTimersControlService boostersTimerControl,
    IRankUpReminderService rankUpReminderService,
    PowerfulVehiclesRvBonusService powerfulVehicles,
    VIPBonusAnalytics guestReports)
    : ContextCommand
{
    public override void Execute()
    {
        var device = Host.Current.Device;
        sdkBundleService.CheckPrivacyPolicy();
        Journal.Info($"deviceModel={device.Model} | OS={device.OperatingSystem}");
        StaffHeadOffice.UpdateAllStaff();
        boostersTimerControl.Initialize();
        powerfulVehicles.PauseTimers = false;
        guestReports.Begin();
        initSignal.Dispatch();
        appStateModel.SetInitializedFlag(true);
        rankUpReminderService.Initialize();
        ContextView.Add(new VehicleTaps());
        rateUsService.Initialize();
    }
}
