namespace Shaftwell.Core;

/// <summary>Knows whether the player has ever paid with real money.</summary>
public static class Payer
{
    private const string SaveKey = "purchase.count";

    /// <summary>How many purchases the store has completed.</summary>
    public static int PurchaseCount
    {
        get => Host.Current.Preferences.GetInt(SaveKey);
        set => Host.Current.Preferences.SetInt(SaveKey, value);
    }

    public static bool HasPaid => PurchaseCount > 0;
}
