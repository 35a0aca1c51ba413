using Shaftwell.Ui;

namespace Shaftwell.Production;

/// <summary>What a unit is good for that is no link of its line.</summary>
public static class UnitUse
{
    /// <summary>Such as "Finds gems"; nothing for a link of a line.</summary>
    public static string? Of(UpgradeTypes unit, Building building) =>
        unit == building.GemChance ? Localization.GetTranslation("upgrade_finds_gems")
        : unit == building.Leftovers || unit == UpgradeTypes.GoldMine_Exchange_MiracleDeal
            ? Localization.GetTranslation("UpgradeDescription/upgrade_exchange_skill_tittle_5")
        : Fleet.All.Any(fleet => unit == fleet.Acceleration || unit == fleet.AutoSpeedUp)
            ? Localization.GetTranslation("upgrade_faster_trips")
        : null;
}
