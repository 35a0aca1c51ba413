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
            : type == building.Capacity ? new(Localization.GetTranslation("upgrade_more_room"))
            : Fleet.All.Any(fleet => type == fleet.Acceleration || type == fleet.AutoSpeedUp)
                ? new(Localization.GetTranslation("upgrade_faster_trips"))
            : new(Localization.GetTranslation("upgrade_pays_later"));
    }
}
