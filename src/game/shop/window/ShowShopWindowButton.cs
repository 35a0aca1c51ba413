using Shaftwell.Core;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Lets its button lead into the shop, to what the player needs there.</summary>
/// <param name="path">From where he comes.</param>
public sealed class ShowShopWindowButton(string path) : ShowWindowButton
{
    /// <summary>The player has gems to spend.</summary>
    public static readonly Gate Opening = new(Rank: 2);

    [Inject] public ShowShopSignal ShowShopSignal { get; set; } = null!;

    public void ShopOpenHandler() => ShowShopSignal.Dispatch(path);

    protected override void ShowWindow() => ShopOpenHandler();
}
