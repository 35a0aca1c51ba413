using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>What the player gets from an upgrade that brings no coins by the minute, or none yet.</summary>
internal static class OtherUse
{
    /// <param name="unit">The unit.</param>
    /// <param name="narrowest">What holds up its line.</param>
    public static Reason Of(UnitModel unit, Building narrowest)
    {
        var (type, building) = (unit.Type, Building.Of(unit.Group));

        return UnitUse.Of(type, building) is { } use ? new(use, type == building.GemChance ? Icons.Gem : null)
            : Fleet.All.Any(fleet => type == fleet.Acceleration || type == fleet.AutoSpeedUp)
                ? new(Localization.GetTranslation("upgrade_faster_trips"))
            : narrowest != building
                ? new(Localization.GetTranslation("upgrade_first_text", narrowest.Look.TabText), narrowest.Look.Icon)
            : new(Localization.GetTranslation("upgrade_pays_later"));
    }
}
