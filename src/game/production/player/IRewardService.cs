namespace Shaftwell.Production;

/// <summary>The player's coins. Every grant and every payment goes through here.</summary>
public interface IRewardService
{
    void AddCoins(double amount, object? category = null, object? subcategory = null, bool refreshUi = true);

    /// <summary>Takes the coins, or nothing at all when there are too few.</summary>
    bool TryWithdrawCoins(double amount, object? category = null, object? subcategory = null);
}
