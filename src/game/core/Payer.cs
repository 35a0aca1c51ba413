using Engine;

namespace Shaftwell.Core;

/// <summary>Whether the player has ever paid with real money.</summary>
public static class Payer
{
    /// <summary>How many purchases the store has completed.</summary>
    public static int PurchaseCount => Host.Current.Preferences.GetInt("purchase.count");
}
