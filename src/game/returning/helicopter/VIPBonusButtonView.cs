using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Services;

namespace Shaftwell.Returning;

/// <summary>Leads from anywhere to the guest on the helipad, until the player has heard him.</summary>
/// <param name="button">It stands elsewhere: while it is away, nothing on it can hear.</param>
public sealed class VIPBonusButtonView(DealButton button) : View
{
    private const float CameraSpeed = 60;

    /// <summary>In which the player still sees his coins fly, and the guest leave.</summary>
    private const double SecondsOfFarewell = 3;

    [Inject] public VIPBonusService Service { get; set; } = null!;
    [Inject] public GuestOffer Offer { get; set; } = null!;

    protected override void Start()
    {
        Follow(button.Control.Clicked, Visit);
        Follow(Service.OnHelicopterFlyInComplete, () => button.IsOffered = true);
        Follow(Service.OnHelicopterFlyOutStart, Leave);
        Follow(Offer.OnPopUpShow, _ => button.IsOffered = false);
    }

    private void Visit()
    {
        if (Service.HelicopterOnHelipad)
        {
            CenterCameraOnHelipad();
            Offer.ShowPopUp(PopUpTrigger.Button, RVParameter.Icon);
        }
    }

    private void CenterCameraOnHelipad()
    {
        CameraLoan.I?.Borrow(this);
        CameraMovementByFingerInsideBounds.I?.ShowInMiddle(
            Host.Current.Scene.First<VIPBonusView>()!.Position, CameraSpeed);
    }

    private void Leave()
    {
        button.IsOffered = false;
        CameraLoan.I?.Return(this, after: SecondsOfFarewell);
    }
}
