using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>The tiers of all buildings. <see cref="MakeTiersModelCommand"/> fills them.</summary>
public sealed class TierGroups
{
    private readonly OrderedDictionary<UpgradeGroups, TierGroupModel> groups = [];

    public TierGroupModel GetTier(UpgradeGroups group)
    {
        groups.TryAdd(group, new TierGroupModel(group));
        return groups[group];
    }

    public IReadOnlyList<TierGroupModel> GetTiers() => [.. groups.Values];
}
