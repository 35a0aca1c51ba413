using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Which rank the player needs for the next tier of a building.</summary>
public sealed class TierHardlockModel(IPlayerModel playerModel) : Model
{
    public Dictionary<UpgradeGroups, int[]> Tiers { get; } = [];

    public void ClearTiers() => Tiers.Clear();

    public void AddTiers(TierHardlockConfig.Tier entry) => Tiers[Building.Named(entry.Type).Group] = entry.Tiers;

    /// <summary>Whether the player's rank allows the tier after this one.</summary>
    public bool TryGetNextTier(UpgradeGroups group, int currentTier) =>
        RankAfter(group, currentTier) is { } rank && playerModel.Level >= rank;

    /// <summary>The rank that the tier after this one needs; 1 where nothing is known of it.</summary>
    public int GetNextTierRank(UpgradeGroups group, int currentTier) => RankAfter(group, currentTier) ?? 1;

    private int? RankAfter(UpgradeGroups group, int currentTier) =>
        Tiers.TryGetValue(group, out var ranks) && currentTier >= 0 && currentTier < ranks.Length
            ? ranks[currentTier]
            : null;
}
