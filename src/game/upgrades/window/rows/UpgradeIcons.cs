using Shaftwell.Ui;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Finds the picture of what a unit improves.</summary>
internal static class UpgradeIcons
{
    private const string Atlas = "tiers_icon";

    /// <summary>The unit's icon, or none if it was forgotten.</summary>
    public static Sprite? Of(UnitModel unit)
    {
        var icon = AtlasManager.Get(Atlas, unit.ImageSrc);

        if (icon == null)
        {
            Journal.Error($"Couldn't load img {unit.ImageSrc}, unit key: {unit.Key}, type: {unit.Type}");
        }

        return icon;
    }
}
