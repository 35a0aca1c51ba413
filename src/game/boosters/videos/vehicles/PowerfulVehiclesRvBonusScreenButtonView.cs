using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Is there while the offer is, and then tells how long the vehicles stay better.</summary>
public sealed class PowerfulVehiclesRvBonusScreenButtonView(DealButton<PowerfulVehiclesView> button) : StartedView
{
    [Inject] public PowerfulVehiclesRvBonusService Service { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(Service.OnBonusAvailable, _ => Refresh());
        Follow(Service.OnBoosterActivated, _ => Refresh());
        Follow(Service.OnLifetimeChanged, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        button.IsOffered = Service.IsBonusAvailable;
        button.Shines = button.IsUsable = Service is { IsBonusAvailable: true, IsBoosterActivated: false };
        button.Note = Service.Lifetime > 0 ? CountdownText.Full(Service.Lifetime) : "";
    }
}
