using Shaftwell.Core;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Lets its button lead into the shop, to what the player needs there.</summary>
/// <param name="path">From where he comes.</param>
public sealed class ShowShopWindowButton(string path) : ShowWindowButton
{
    /// <summary>The player has gems to spend.</summary>
    public static readonly Gate Opening = new(Rank: 2);

    [Inject] public Gates Gates { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ShopScrollSignal Signal { get; set; } = null!;
    [Inject] public IRewarding Rewarding { get; set; } = null!;

    /// <summary>Whoever looks for something wants to see it at once.</summary>
    public AnimationOptions Animation { get; init; } = AnimationOptions.Instant;

    public void ShopOpenHandler()
    {
        if (Rewarding.IsRewardingNow)
        {
            return;
        }

        // Missions bring what he looks for, and the rank that opens the shop.
        if (!Gates.IsOpen(Opening))
        {
            OpenWindowSignal.Dispatch<MissionsPopupView>();
            return;
        }

        if (WindowService.IsWindowOpened(typeof(ShopView)))
        {
            Signal.Dispatch(path);
            return;
        }

        var before = WindowService.GetOpenWindow(WindowLayers.Window);
        var next = before is { ComesBack: true, IsLeaving: false } ? OpenWindowRequest.ComingBack(before) : null;
        OpenWindowSignal.Dispatch<ShopView>(
            QueueOptions.Force, new ShopViewOptions { Path = path, Next = next }, new BaseOptions { AnimationOptions = Animation });
    }

    protected override void ShowWindow() => ShopOpenHandler();
}
