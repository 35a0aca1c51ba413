namespace Shaftwell.Production;

/// <summary>The player's coins. Every grant and every payment goes through here.</summary>
public interface IRewardService
{
    /// <param name="amount">How many; less than 0 takes them away.</param>
    /// <param name="refreshUi">Whether the counter on the screen moves at once.</param>
    void AddCoins(double amount, bool refreshUi = true);

    /// <summary>Takes the coins, or nothing at all when there are too few.</summary>
    bool TryWithdrawCoins(double amount);
}
