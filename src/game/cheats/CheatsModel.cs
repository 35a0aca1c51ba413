namespace Shaftwell.Cheats;

/// <summary>What developers have switched on for good.</summary>
public sealed class CheatsModel
{
    private const string PurchaseEventKey = "cheats_af_purchase_enabled";

    /// <summary>Whether purchases are to be reported to who brought the player here.</summary>
    public bool IsAFPurchaseEventEnabled
    {
        get => Host.Current.Preferences.GetBool(PurchaseEventKey);
        set => Host.Current.Preferences.SetBool(PurchaseEventKey, value);
    }
}
