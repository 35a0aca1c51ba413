using System.Globalization;
using Shaftwell.Core;
using Wicker.Services;
using Wicker.Tools;

namespace Shaftwell.Shop;

/// <summary>
/// Asks for money as a real store does, and takes none. What was paid and not confirmed stays on the disk, and comes up
/// again at the next start.
/// </summary>
public sealed class TestStore : IAppStore
{
    private const string FileName = "test_store.data";
    private const double OpeningTime = 0.5;

    private List<StorePurchase> purchases = [];
    private IReadOnlyList<CatalogueEntry> catalogue = [];

    /// <summary>Of the language in which it has opened: no price changes while the game runs.</summary>
    private NumberFormatInfo numbers = NumberFormatInfo.InvariantInfo;

    [Inject] public AppStateModel AppStateModel { get; set; } = null!;
    [Inject] public CoroutineProvider CoroutineProvider { get; set; } = null!;

    public Event<IReadOnlyList<StoreProduct>> Opened { get; } = new();

    public Event<StoreTrouble> Refused { get; } = new();

    public Event<StorePurchase> Paid { get; } = new();

    public Event<PurchaseFailure> Failed { get; } = new();

    public void Open(IReadOnlyList<CatalogueEntry> products)
    {
        catalogue = products;
        Host.Current.Files.Read(FileName, text => purchases = StoredTypes.Json.Read<List<StorePurchase>>(text) ?? []);
        CoroutineProvider.StartCoroutine(Answer());
    }

    public void Buy(string productId)
    {
        if (catalogue.FirstOrDefault(entry => entry.Id == productId) is { } product)
        {
            TestStoreSheet.Open(product, PriceOf(product), isPaid => End(productId, isPaid));
        }
        else
        {
            Failed.Raise(new PurchaseFailure(productId, PurchaseFailureReason.ProductUnavailable));
        }
    }

    public void Confirm(StorePurchase purchase)
    {
        purchases.Remove(purchase);
        Keep();
    }

    /// <summary>As the player's country writes it: "€4.99" or "4,99 €".</summary>
    private string PriceOf(CatalogueEntry product)
    {
        var number = product.Price.ToString("0.00", numbers);
        return numbers.NumberDecimalSeparator == "," ? number + " €" : "€" + number;
    }

    private IEnumerator<Wait> Answer()
    {
        yield return Wait.RealSeconds(OpeningTime);
        yield return Wait.Until(() => AppStateModel.IsInitialized);
        numbers = StringHelper.Numbers;
        Opened.Raise([.. catalogue.Select(entry => new StoreProduct(entry.Id, PriceOf(entry), entry.Price) { Currency = "EUR" })]);

        foreach (var purchase in purchases.ToList())
        {
            Paid.Raise(purchase);
        }
    }

    private void End(string productId, bool isPaid)
    {
        if (!isPaid)
        {
            Failed.Raise(new PurchaseFailure(productId, PurchaseFailureReason.UserCancelled));
            return;
        }

        var purchase = new StorePurchase(productId, Host.Current.Clock.UtcNow.ToString("O"));
        purchases.Add(purchase);
        Keep();
        Paid.Raise(purchase);
    }

    private void Keep() => Host.Current.Files.Write(FileName, StoredTypes.Json.Write(purchases));
}
