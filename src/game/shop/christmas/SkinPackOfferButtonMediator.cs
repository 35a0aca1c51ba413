using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Shop;

/// <summary>Shows the button to players who have got far enough and don't own the look.</summary>
public sealed class SkinPackOfferButtonMediator : Mediator<SkinPackOfferButtonView>
{
    [Inject]
    public SkinPackOfferCalendar Calendar { get; set; } = null!;

    [Inject]
    public TimerService TimerService { get; set; } = null!;

    [Inject]
    public IPlayerModel Player { get; set; } = null!;

    [Inject]
    public ISkinPackService SkinPackService { get; set; } = null!;

    [Inject]
    public AddSkinPackSignal PurchaseSignal { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(View.Clicked, OpenPopup);
        View.Follow(TimerService.OnTimerUpdate, Refresh);
        View.Follow(TimerService.OnTimesUp, Close);
        View.Follow(PurchaseSignal, Close);
    }

    private void Refresh(TimeSpan left) => View.Activate(
        Player.Level >= Calendar.Data.MinRank && !SkinPackService.IsPurchased(SkinPackName.Christmas) ? left : null);

    private void Close() => View.Activate(null);

    private void OpenPopup()
    {
        CloseWindowSignal.Dispatch(WindowLayers.Window);
        OpenWindowSignal.Dispatch<SkinPackOfferPopupView>(QueueOptions.Queued);
    }
}
