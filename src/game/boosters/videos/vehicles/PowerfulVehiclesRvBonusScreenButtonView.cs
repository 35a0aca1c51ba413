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
        Follow(Service.OnBonusAvailable, Refresh);
        Follow(Service.OnBoosterActivated, Refresh);
        Follow(Service.OnLifetimeChanged, ShowTime);
        Refresh(Service.IsBonusAvailable);
        ShowTime(Service.Lifetime);
    }

    private void Refresh(bool change)
    {
        button.IsOffered = Service.IsBonusAvailable;
        button.Shines = button.IsUsable = Service is { IsBonusAvailable: true, IsBoosterActivated: false };
    }

    private void ShowTime(float seconds) => button.Note = seconds > 0 ? CountdownText.Full(seconds) : "";
}
