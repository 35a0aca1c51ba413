using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Production;

/// <summary>What the player calls the things that he can improve.</summary>
public static class UpgradeNames
{
    /// <summary>The title of the row that sells the next level of a unit.</summary>
    public static string Of(UnitModel unit) =>
        Fleet.CountedBy(unit.Type) is { } growing ? OfNew(growing)
        : Fleet.WithSize(unit.Type) is { } fleet
            ? Localization.GetTranslation(
                KeyOfVehicle(fleet.Warehouse, $"bought_{fleet.Look.Word}_title"), fleet.PlaceOf(unit.Type) + 1)
        : Localization.GetTranslation("UpgradeDescription/" + unit.UpgradeName);

    /// <summary>One more vehicle of a fleet, for sale or just bought.</summary>
    public static string OfNew(Fleet fleet) =>
        Localization.GetTranslation(KeyOfVehicle(fleet.Warehouse, $"not_bought_{fleet.Look.Word}_title"));

    /// <summary>What a vehicle of a warehouse carries, or carries more.</summary>
    public static string OfLoad(Building warehouse, double load, string sign = "") =>
        OfLoad(warehouse, sign + StringHelper.ToIdleFormat(Math.Round(load, 2)));

    /// <summary>The same for a figure that is written already, such as "× 14".</summary>
    public static string OfLoad(Building warehouse, string load) =>
        Localization.GetTranslation($"UpgradeDescription/{warehouse.Name}_car_capacity", load);

    /// <summary>A text about one kind of vehicle. Those of the gold line are filed under a number.</summary>
    public static string KeyOfVehicle(Building warehouse, string text) =>
        $"UpgradeDescription/{warehouse.Name}_{text}{(warehouse.Line == Line.Gold ? "_1" : "")}";
}
