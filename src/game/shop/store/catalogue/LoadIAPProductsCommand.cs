using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Reads what is sold for money now, and opens the store.</summary>
public sealed class LoadIAPProductsCommand(
    IRemoteConfig remoteConfig,
    ShopCatalog shopCatalog,
    StoreRewards rewards,
    PurchaseReports reports,
    IAPService iapService)
    : Command
{
    public override void Execute()
    {
        remoteConfig.ReadDocument<List<ProductSettings>>("iap_products_settings", shopCatalog.SetExtendedSettings);
        Merge("iap_products", ProductType.Shop);
        Merge("bundles", ProductType.Offers);
        rewards.Begin();
        reports.Begin();
        iapService.Begin();
    }

    private void Merge(string key, ProductType type) =>
        remoteConfig.ReadDocument<List<ProductItem>>(key, products => shopCatalog.MergeRemoteProducts(products, type));
}
