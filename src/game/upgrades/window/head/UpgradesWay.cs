using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Leads over all upgrades of a tier. Then the next one can be bought.</summary>
/// <param name="building">Whose tiers they are.</param>
/// <param name="units">What it sells in this tier.</param>
/// <param name="tiers">Knows which tier it has.</param>
internal sealed class UpgradesWay(UpgradeGroups building, List<UnitModel> units, TiersModel tiers) : TierWay
{
    public override int Tier => tiers.GetTierLevel(building);

    public override int LastTier => TiersModel.MaxTierLevel;

    /// <summary>
    /// Just after a new tier its upgrades still have the last level of the one before, which is no way back. One that is ahead of
    /// its tier makes up for no other.
    /// </summary>
    public override float Progress => units.Average(unit => Math.Clamp(unit.Progress(Tier), 0, 1));

    public override bool IsDone => Tier < LastTier && units.TrueForAll(unit => unit.IsMax || unit.IsTierFinished(Tier));

    public override RowState Missing => RowState.Owned;

    public override string Rest => Localization.GetTranslation(
        "upgrade_levels_to_tier", Tier + 1, units.Sum(unit => unit.LevelsLeftIn(Tier)));
}
