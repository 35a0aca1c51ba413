using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Wicker.Models;

namespace Shaftwell.Shop;

/// <summary>
/// Opens the shop's door once the player has gems to spend, and marks it while something new waits behind it.
/// </summary>
public sealed class ShopButtonIndicatorView(HudBarButton door) : StartedView
{
    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public IInventory Inventory { get; set; } = null!;

    [Inject]
    public ShopNews News { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(Inventory.ItemStateChanged, Refresh);
        Follow(PlayerModel.Update, change =>
        {
            if (change is nameof(PlayerModel.Level) or Model.Restored)
            {
                Refresh();
            }
        });
        Refresh();
    }

    private void Refresh()
    {
        door.News = News.Count is > 0 and var count ? $"{count}" : "";

        if (PlayerModel.Level >= ShowShopWindowButton.FirstRank)
        {
            door.Arrive();
        }
    }
}
