using Shaftwell.Returning;
using Shaftwell.Settings;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>Calls the helicopter, and asks for stars.</summary>
[CheatClass("VIP Bonus"), CheatSortingOrder(750)]
public sealed class VIPBonusCheats
{
    [Inject] public VIPBonusService VIPBonusService { get; set; } = null!;
    [Inject] public GuestInvitation GuestInvitation { get; set; } = null!;
    [Inject] public RateUsService RateUsService { get; set; } = null!;

    [Helicopter, CheatMethod("h_first_time", "Call The Helicopter First Time", Operation)]
    public void CallFirstTime() => GuestInvitation.RunFirstTime();

    [Helicopter, CheatMethod("h_call", "Call The Helicopter", Operation)]
    public void Call() => VIPBonusService.CallHelicopterNow();

    [Helicopter, CheatMethod("h_fly_in", "Fly In", Operation)]
    public void FlyIn() => VIPBonusService.FlyInHelicopter(Phase.LandingOrTakingOff);

    [Helicopter, CheatMethod("h_fly_out", "Fly Out", Operation)]
    public void FlyOut() => VIPBonusService.FlyOutHelicopter();

    [RateUs, CheatMethod("call_rateus_dialog", "Show \"Rate Us\" Dialog", Operation)]
    public void ShowRateUs() => RateUsService.DisplayRateUsDialog();

    [RateUs, CheatMethod("call_native_rateus_dialog", "Show Android Native \"Rate Us\"", Operation)]
    public void ShowNativeRateUs() => RateUsService.DisplayNativeRateUsDialog();

    private sealed class Helicopter() : CheatGroup("helicopter", "Helicopter");

    private sealed class RateUs() : CheatGroup("rate_us", "Rate Us");
}
