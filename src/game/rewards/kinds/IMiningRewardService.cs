using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>The wallet: coins, gems and tokens, what the player keeps for later, and every reward.</summary>
public interface IMiningRewardService : IRewardService
{
    /// <summary>Gives gems.</summary>
    /// <returns>Whether the player got them: there are none below rank 2, unless he paid for them.</returns>
    bool AddHC(double amount, object? category, object? subcategory, bool refreshUi);

    /// <summary>Takes gems; when there are too few, a window says so.</summary>
    bool TryWithdrawHC(double amount, object? category, object? subcategory);

    /// <summary>Gives coins, gems or tokens.</summary>
    /// <returns>Whether the player got them.</returns>
    bool AddCurrency(CurrencyReward reward);

    /// <summary>Grants a reward.</summary>
    /// <param name="rewardUnit">What to grant.</param>
    /// <param name="resolve">Whether it is still open what exactly the player gets.</param>
    /// <param name="showSfx">Whether it may fly to its counter.</param>
    void AddReward(RewardUnitBase rewardUnit, bool resolve, bool showSfx);

    /// <summary>Decides what exactly the player gets.</summary>
    RewardUnitBase ResolveReward(RewardUnitBase rewardUnit);

    /// <summary>Gives something to keep for later.</summary>
    void AddItemAmount(IInventoryItem item, float amount, AnalyticInfo? analyticInfo);

    /// <summary>Takes something that the player keeps.</summary>
    /// <returns>Whether he had as much.</returns>
    bool TrySpendItemAmount(IInventoryItem item, float amount, object? category, object? subcategory);

    bool AddHC(double amount, AnalyticInfo? analyticInfo, bool refreshUi);

    void SetCoins(double value, bool refreshUi);

    /// <summary>Gives tokens.</summary>
    void AddPrestigeCurrency(double amount);

    /// <summary>Takes tokens; when there are too few, a window says so.</summary>
    bool TryWithdrawPrestigeCurrency(double amount);
}
