using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Shop;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>The shop of a player who has fetched his free chests and has others at hand.</summary>
internal static class StockedShop
{
    public static SceneObject Open()
    {
        var injector = OpenedWindow.Start();
        var player = injector.Get<IMiningPlayerModel>();
        (player.Level, player.Hard) = (8, 1245);
        var inventory = injector.Get<IInventory>();
        injector.Get<IGameShopModel>().GetById(ChestItem.FreeChest)!.SpendItemAmount(2);
        inventory.Get<RareChestInventoryItem>().AddAmount(3);
        inventory.Get<EpicChestInventoryItem>().AddAmount(1);
        inventory.Get<LargeFastForwardInventoryItem>().AddAmount(12);
        injector.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(typeof(ShopView)));
        return new SceneObject("Shop");
    }

    /// <summary>The same, while the store asks for money.</summary>
    public static SceneObject Pay()
    {
        var shop = Open();
        TestStoreSheet.Open(PurchaseExample.Product, "€4.99", static _ => { });
        return shop;
    }
}
