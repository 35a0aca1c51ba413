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
        Follow(Service.OnBonusAvailable, _ => Refresh());
        Follow(Service.OnBoostAvailableToTake, _ => Refresh());
        Follow(Service.OnCooldownCountdown, _ => Refresh());
        Follow(Service.OnAvailableUpgradesAmountChanged, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        button.IsOffered = Service.IsBonusAvailable;
        button.Shines = Service is { IsBoostAvailableToTake: true, IsBoosterActivated: false };
        button.Wait = Service.IsCooldown ? CountdownText.Short(Service.CooldownCountdown) : "";
        button.Note = $"{Service.AvailableUpgrades}/{Service.MaximumUpgradesAmount}";
    }
}
