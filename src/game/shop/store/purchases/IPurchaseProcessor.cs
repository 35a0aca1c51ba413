using Wicker.Models;

namespace Shaftwell.Shop;

/// <summary>Sees one purchase after the other through the store.</summary>
public interface IPurchaseProcessor
{
    /// <summary>Raised when the store begins or ends to work on a purchase.</summary>
    BoolEvent ProcessingEvent { get; }

    /// <summary>Whether it does so now: the player has the store before his eyes.</summary>
    bool Processing { get; }

    /// <summary>Raised with each payment.</summary>
    Event<StorePurchase> ProcessPurchaseEvent { get; }

    /// <summary>Opens the store.</summary>
    void Begin();

    /// <returns>Whether it could begin: the store takes one purchase at a time.</returns>
    bool InitiatePurchase(string productId);
}
