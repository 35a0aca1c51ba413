using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Leads over all upgrades of a tier. Then the next one can be bought.</summary>
/// <param name="building">Whose tiers they are.</param>
/// <param name="units">What it sells in this tier.</param>
/// <param name="tiers">Knows which tier it has.</param>
internal sealed class UpgradesWay(UpgradeGroups building, List<UnitModel> units, TiersModel tiers) : TierWay
{
    public override int Tier => tiers.GetTierLevel(building);

    public override int LastTier => TiersModel.MaxTierLevel;

    public override bool IsDone => Tier < LastTier && units.TrueForAll(unit => unit.IsMax || unit.IsTierFinished(Tier));

    public override RowState Missing => RowState.Owned;

    /// <summary>It goes on where the last tier ended, as each row does. One that is ahead of its tier makes up for no other.</summary>
    protected override (int Taken, int All) Steps =>
        (units.Sum(static unit => unit.Level), units.Sum(unit => Math.Max(unit.Level, unit.AmountInTiers(Tier))));

    protected override string TextKey => "upgrade_levels_to_tier";
}
