using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Takes the player to what he needs in the shop. When he leaves it, he is back in the window from which he came.</summary>
public sealed class ShowShopCommand(
    OpenWindowSignal openWindowSignal,
    IMiningWindowService windowService,
    ShopScrollSignal shopScrollSignal,
    IRewarding rewarding,
    Gates gates,
    string path)
    : Command
{
    public override void Execute()
    {
        if (rewarding.IsRewardingNow)
        {
            return;
        }

        // Missions bring what he looks for, and the rank that opens the shop.
        if (!gates.IsOpen(ShowShopWindowButton.Opening))
        {
            openWindowSignal.Dispatch<MissionsPopupView>();
            return;
        }

        if (windowService.IsWindowOpened(typeof(ShopView)))
        {
            shopScrollSignal.Dispatch(path);
            return;
        }

        var before = windowService.GetOpenWindow(WindowLayers.Window);
        var next = before is { ComesBack: true, IsLeaving: false } ? OpenWindowRequest.ComingBack(before) : null;
        openWindowSignal.Dispatch<ShopView>(
            QueueOptions.Force,
            new ShopViewOptions { Path = path, Next = next },
            new BaseOptions { AnimationOptions = ShopView.HasWay(path) ? AnimationOptions.Instant : AnimationOptions.None });
    }
}
