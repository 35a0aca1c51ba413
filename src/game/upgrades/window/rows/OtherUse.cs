using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>What the player gets from an upgrade that brings no coins by the minute, or none yet.</summary>
internal static class OtherUse
{
    public static Reason Of(UnitModel unit)
    {
        var (type, building) = (unit.Type, Building.Of(unit.Group));

        return type == building.GemChance ? new(Localization.GetTranslation("upgrade_finds_gems"), Icons.Gem)
            : type == building.Leftovers || type == UpgradeTypes.GoldMine_Exchange_MiracleDeal
                ? new(Localization.GetTranslation("UpgradeDescription/upgrade_exchange_skill_tittle_5"))
            : type == building.Capacity || Fleet.WithSize(type) != null ? new(Localization.GetTranslation("upgrade_more_room"))
            : UnitKind.Find(type) is { IsSpeed: true }
                || Fleet.All.Any(fleet =>
                    type == fleet.Acceleration || type == fleet.AutoSpeedUp || type == fleet.LoadTime || type == fleet.UnloadTime)
                ? new(Localization.GetTranslation("upgrade_faster_trips"))
            : new(Localization.GetTranslation("upgrade_pays_later"));
    }
}
