using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Reads what is sold for money now, and opens the store.</summary>
public sealed class LoadIAPProductsCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public ShopCatalog ShopCatalog { get; set; } = null!;

    [Inject]
    public StoreRewards Rewards { get; set; } = null!;

    [Inject]
    public PurchaseReports Reports { get; set; } = null!;

    [Inject]
    public IAPService IAPService { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGetDocument<List<ProductSettings>>("iap_products_settings", out var settings))
        {
            ShopCatalog.SetExtendedSettings(settings);
        }

        Merge("iap_products", ProductType.Shop);
        Merge("bundles", ProductType.Offers);
        Rewards.Begin();
        Reports.Begin();
        IAPService.Begin();
    }

    private void Merge(string key, ProductType type)
    {
        if (RemoteConfig.TryGetDocument<List<ProductItem>>(key, out var products))
        {
            ShopCatalog.MergeRemoteProducts(products, type);
        }
    }
}
