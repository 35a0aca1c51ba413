namespace Shaftwell.Shop;

/// <summary>
/// A store that takes the player's money. Everything that it tells comes on the main thread, and not before the game has
/// started.
/// </summary>
public interface IAppStore
{
    /// <summary>Raised once, with all that it sells.</summary>
    Event<IReadOnlyList<StoreProduct>> Opened { get; }

    /// <summary>Raised instead if it stays closed.</summary>
    Event<StoreTrouble> Refused { get; }

    /// <summary>Raised for each payment, and at each start again until it is confirmed.</summary>
    Event<StorePurchase> Paid { get; }

    /// <summary>Raised when a purchase has come to nothing.</summary>
    Event<PurchaseFailure> Failed { get; }

    void Open(IReadOnlyList<CatalogueEntry> products);

    /// <summary>Asks the player for the money. The answer is <see cref="Paid"/> or <see cref="Failed"/>.</summary>
    void Buy(string productId);

    /// <summary>The player has what he paid for, also after a restart. The store may forget the payment.</summary>
    void Confirm(StorePurchase purchase);
}

/// <summary>A product as the store sells it.</summary>
/// <param name="Price">With its currency, as the player's country writes it.</param>
public sealed record StoreProduct(string Id, string Price, decimal PriceValue)
{
    public string? Description { get; init; }

    /// <summary>The currency's three letters.</summary>
    public string Currency { get; init; } = "";

    public bool IsAvailable { get; init; } = true;

    /// <summary>What it gives if the game knows nothing of it.</summary>
    public IReadOnlyList<Payload> Payouts { get; init; } = [];
}

/// <summary>A payment.</summary>
/// <param name="Receipt">Tells it from all others.</param>
public sealed record StorePurchase(string ProductId, string Receipt);

/// <summary>Why nothing was bought.</summary>
/// <param name="Details">What else the store says, for the log.</param>
public sealed record PurchaseFailure(string ProductId, PurchaseFailureReason Reason, string Details = "");

public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,

    /// <summary>Most often there is no connection.</summary>
    Unknown = 7,
}

/// <summary>Why a store does not open.</summary>
public enum StoreTrouble
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}
