using Contexts.Injection;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>Which rank the player needs for the next tier of a building.</summary>
public sealed class TierHardlockModel : Model
{
    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    public Dictionary<UpgradeGroups, int[]> Tiers { get; } = [];

    public void ClearTiers() => Tiers.Clear();

    public void AddTiers(TierHardlockConfig.Tier entry) => Tiers[GroupOf(entry.Type)] = entry.Tiers;

    /// <summary>Whether the player's rank allows the tier after this one.</summary>
    public bool TryGetNextTier(UpgradeGroups group, int currentTier) =>
        RankAfter(group, currentTier) is { } rank && PlayerModel.Level >= rank;

    /// <summary>The rank that the tier after this one needs; 1 where nothing is known of it.</summary>
    public int GetNextTierRank(UpgradeGroups group, int currentTier) => RankAfter(group, currentTier) ?? 1;

    private static UpgradeGroups GroupOf(string building) => building switch
    {
        "gold_refinery" => UpgradeGroups.GoldRefinery,
        "exchange_office" => UpgradeGroups.Exchange,
        "underground_mine" => UpgradeGroups.MiniMine,
        "diamond_mine" => UpgradeGroups.DiamondMine,
        "diamond_refinery" => UpgradeGroups.DiamondRefinery,
        "ruby_mine" => UpgradeGroups.RubyMine,
        "ruby_refinery" => UpgradeGroups.RubyRefinery,
        "ruby_warehouse" => UpgradeGroups.RubyWarehouse,
        "emerald_mine" => UpgradeGroups.EmeraldMine,
        "emerald_refinery" => UpgradeGroups.EmeraldRefinery,
        "emerald_warehouse" => UpgradeGroups.EmeraldWarehouse,
        _ => UpgradeGroups.GoldMine,
    };

    private int? RankAfter(UpgradeGroups group, int currentTier) =>
        Tiers.TryGetValue(group, out var ranks) && currentTier >= 0 && currentTier < ranks.Length
            ? ranks[currentTier]
            : null;
}
