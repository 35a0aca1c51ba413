using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>How far a unit has come in one of its tiers.</summary>
/// <param name="Model">The unit.</param>
/// <param name="Tier">The tier, from 1.</param>
public sealed record UnitProgressModel(UnitModel Model, int Tier)
{
    /// <summary>The levels that the tier has.</summary>
    public int Count => Model.Config.Tiers[Tier - 1];

    /// <summary>Those of them that the unit has reached.</summary>
    public int DownRange => Math.Clamp(Model.LevelInTier(Tier), 0, Count);

    public ItemState State => Tier.CompareTo(Model.State.Tier) switch
    {
        < 0 => ItemState.COMPLETED,
        0 => ItemState.UNLOCKED,
        _ => ItemState.LOCKED,
    };
}
