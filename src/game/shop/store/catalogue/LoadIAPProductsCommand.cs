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
        if (remoteConfig.TryGetDocument<List<ProductSettings>>("iap_products_settings", out var settings))
        {
            shopCatalog.SetExtendedSettings(settings);
        }

        Merge("iap_products", ProductType.Shop);
        Merge("bundles", ProductType.Offers);
        rewards.Begin();
        reports.Begin();
        iapService.Begin();
    }

    private void Merge(string key, ProductType type)
    {
        if (remoteConfig.TryGetDocument<List<ProductItem>>(key, out var products))
        {
            shopCatalog.MergeRemoteProducts(products, type);
        }
    }
}
