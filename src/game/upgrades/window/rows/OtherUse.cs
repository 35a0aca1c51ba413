using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>What the player gets from an upgrade whose coins nobody can count by the minute.</summary>
internal static class OtherUse
{
    /// <summary>Says it; nothing for what only counts as a link of its line.</summary>
    public static Reason? Of(UnitModel unit)
    {
        var (type, building) = (unit.Type, Building.Of(unit.Group));

        return type == building.GemChance ? new(Localization.GetTranslation("upgrade_finds_gems"), Icons.Gem)
            : type == building.Leftovers || type == UpgradeTypes.GoldMine_Exchange_MiracleDeal
                ? new(Localization.GetTranslation("UpgradeDescription/upgrade_exchange_skill_tittle_5"))
            : type == building.Capacity ? new(Localization.GetTranslation("upgrade_more_room"))
            : UnitKind.Find(type) is { IsSpeed: true }
                || Fleet.All.Any(fleet => type == fleet.Acceleration || type == fleet.AutoSpeedUp)
                ? new(Localization.GetTranslation("upgrade_faster_trips"))
            : null;
    }
}
