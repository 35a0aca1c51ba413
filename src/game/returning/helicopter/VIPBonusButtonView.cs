using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Hud;
using Shaftwell.Services;

namespace Shaftwell.Returning;

/// <summary>Leads from anywhere to the guest on the helipad, until the player has heard him.</summary>
/// <param name="button">It stands elsewhere: while it is away, nothing on it can hear.</param>
public sealed class VIPBonusButtonView(DealButton button) : View
{
    [Inject]
    public VIPBonusService Service { get; set; } = null!;

    protected override void Start()
    {
        Follow(button.Control.Clicked, Visit);
        Follow(Service.OnHelicopterFlyInComplete, () => button.IsOffered = true);
        Follow(Service.OnHelicopterFlyOutStart, () => button.IsOffered = false);
        Follow(Service.OnPopUpShow, _ => button.IsOffered = false);
    }

    private void Visit()
    {
        if (Service.HelicopterOnHelipad)
        {
            Service.CenterCameraOnHelipad();
            Service.ShowPopUp(PopUpTrigger.Button, RVParameter.Icon);
        }
    }
}
