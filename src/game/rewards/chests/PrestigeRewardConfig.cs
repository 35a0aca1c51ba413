using System.Globalization;
using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>What the chest of each rank holds: the document "algorithm_prestige_rewards".</summary>
public sealed class PrestigeRewardConfig
{
    /// <summary>The words of the document. What stands higher is shown first.</summary>
    private static readonly (string Key, Func<double, RewardUnitBase> Create)[] Words =
    [
        ("CommonCards", static amount => new ManagerCardsReward(amount, Rarity.Common)),
        ("RareCards", static amount => new ManagerCardsReward(amount, Rarity.Rare)),
        ("EpicCards", static amount => new ManagerCardsReward(amount, Rarity.Epic)),
        ("LegendaryCards", static amount => new ManagerCardsReward(amount, Rarity.Legendary)),
        ("SC", static amount => new CurrencyReward(amount, CurrencyType.Soft)),
        ("HC", static amount => new CurrencyReward(amount, CurrencyType.Hard)),
        ("PC", static amount => new CurrencyReward(amount, CurrencyType.Prestige)),
        ("VipUpgradeId", static id => new VipUpgradeReward((int)id)),
    ];

    private Dictionary<int, Dictionary<string, string>> ranks = [];

    public void Configure(Dictionary<int, Dictionary<string, string>> document) => ranks = document;

    /// <summary>The contents of a rank's chest; a rank that is not in the document has an empty one.</summary>
    public List<RewardUnitBase> CreateRewards(int rank)
    {
        var amounts = ranks.GetValueOrDefault(rank) ?? [];
        var rewards = new List<RewardUnitBase>();

        foreach (var (key, create) in Words)
        {
            if (double.TryParse(amounts.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var amount))
            {
                var reward = create(amount);
                reward.AnalyticInfo = new AnalyticInfo(RewardCategory.Rankup, rank);
                rewards.Add(reward);
            }
        }

        return rewards;
    }
}
