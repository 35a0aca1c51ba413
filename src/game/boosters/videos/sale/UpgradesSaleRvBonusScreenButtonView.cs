using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Shows on its button how many upgrades still cost less, and for how long there is no sale.</summary>
public sealed class UpgradesSaleRvBonusScreenButtonView(DealButton<UpgradesSaleView> button) : StartedView
{
    [Inject] public UpgradesSaleRvBonusService Service { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(Service.OnBonusAvailable, ShowButton);
        Follow(Service.OnBoosterActivated, RefreshRays);
        Follow(Service.OnBoostAvailableToTake, RefreshRays);
        Follow(Service.OnCooldownCountdown, ShowCooldown);
        Follow(Service.OnAvailableUpgradesAmountChanged, ShowCount);
        ShowButton(Service.IsBonusAvailable);
        RefreshRays(Service.IsBoostAvailableToTake);
        ShowCooldown(Service.CooldownCountdown);
        ShowCount(Service.AvailableUpgrades);
    }

    private void ShowButton(bool isAvailable) => button.IsOffered = isAvailable;

    private void RefreshRays(bool change) =>
        button.Shines = Service is { IsBoostAvailableToTake: true, IsBoosterActivated: false };

    private void ShowCooldown(float seconds) => button.Wait = seconds > 0 ? CountdownText.Short(seconds) : "";

    private void ShowCount(float upgrades) => button.Note = $"{(int)upgrades}/{Service.MaximumUpgradesAmount}";
}
