using Engine;
using Engine.Scene;
using Shaftwell;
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
        Fill(OpenedWindow.Start());
        return new SceneObject("Shop");
    }

    /// <summary>The same, while the store asks for money.</summary>
    public static SceneObject Pay()
    {
        var game = OpenedWindow.Start();
        Fill(game);

        while (!game.Get<ShopCatalog>().IsInit)
        {
            Host.Current.Step(0.05);
        }

        game.Get<IAPService>().Purchase("starter_bundle");
        return new SceneObject("Store");
    }

    private static void Fill(GameRoot game)
    {
        var player = game.Get<IMiningPlayerModel>();
        (player.Level, player.Hard) = (8, 1245);
        var inventory = game.Get<IInventory>();
        game.Get<IGameShopModel>().GetById(ChestItem.FreeChest)!.SpendItemAmount(2);
        inventory.Get<RareChestInventoryItem>().AddAmount(3);
        inventory.Get<EpicChestInventoryItem>().AddAmount(1);
        inventory.Get<LargeFastForwardInventoryItem>().AddAmount(12);
        game.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(typeof(ShopView)));
    }
}
