using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>
/// The tiers of a building, each with the units that grow in it. The windows of the game ask
/// <see cref="EnvironmentModel.GetUnitModelsByTier"/>.
/// </summary>
public sealed class TierGroupModel(UpgradeGroups group)
{
    private readonly SortedDictionary<int, TierModel> tiers = [];

    public UpgradeGroups Group => group;

    /// <summary>The lowest first. A tier in which nothing grows is not among them.</summary>
    public IReadOnlyCollection<TierModel> Models => tiers.Values;

    /// <summary>Enters a unit of the building into each tier in which it has levels.</summary>
    public void Apply(UnitModel unit)
    {
        foreach (var (index, levels) in unit.Config.Tiers.Index())
        {
            if (levels > 0)
            {
                var tier = index + 1;
                tiers.TryAdd(tier, new TierModel(tier));
                tiers[tier].Models.Add(new UnitProgressModel(unit, tier));
            }
        }
    }
}
