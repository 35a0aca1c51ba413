using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Shop;

/// <summary>Shows the button to players who have got far enough and don't own the look.</summary>
public sealed class SkinPackOfferButtonMediator(
    SkinPackOfferCalendar calendar,
    TimerService timerService,
    IPlayerModel player,
    ISkinPackService skinPackService,
    AddSkinPackSignal purchaseSignal,
    OpenWindowSignal openWindowSignal,
    CloseWindowSignal closeWindowSignal)
    : Mediator<SkinPackOfferButtonView>
{
    public override void OnRegister()
    {
        View.Follow(View.Clicked, OpenPopup);
        View.Follow(timerService.OnTimerUpdate, Refresh);
        View.Follow(timerService.OnTimesUp, Close);
        View.Follow(purchaseSignal, Close);
    }

    private void Refresh(TimeSpan left) => View.Activate(
        player.Level >= calendar.Data.MinRank && !skinPackService.IsPurchased(SkinPackName.Christmas) ? left : null);

    private void Close() => View.Activate(null);

    private void OpenPopup()
    {
        closeWindowSignal.Dispatch(WindowLayers.Window);
        openWindowSignal.Dispatch<SkinPackOfferPopupView>(QueueOptions.Queued);
    }
}
