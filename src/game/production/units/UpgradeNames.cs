using Shaftwell.Ui;

namespace Shaftwell.Production;

/// <summary>What the player calls the things that he can improve.</summary>
public static class UpgradeNames
{
    /// <summary>The title of the row that sells the next level of a unit.</summary>
    public static string Of(UnitModel unit) =>
        Fleet.WithSize(unit.Type) is { } fleet ? OfVehicle(fleet.Warehouse, fleet.Vehicle, fleet.PlaceOf(unit.Type))
        : Fleet.CountedBy(unit.Type) is { } growing
            ? OfVehicle(growing.Warehouse, growing.Vehicle, unit.Level)
        : Localization.GetTranslation("UpgradeDescription/" + unit.UpgradeName);

    /// <param name="warehouse">Its warehouse.</param>
    /// <param name="vehicle">Its kind.</param>
    /// <param name="index">Its place among those of its kind, from 0.</param>
    public static string OfVehicle(Building warehouse, VehicleType vehicle, int index) =>
        Localization.GetTranslation(KeyOfVehicle(warehouse, $"bought_{InKeys(vehicle)}_title"), index + 1);

    /// <summary>A text about one kind of vehicle. Those of the gold line are filed under a number.</summary>
    public static string KeyOfVehicle(Building warehouse, string text) =>
        $"UpgradeDescription/{warehouse.Name}_{text}{(warehouse.Line == Line.Gold ? "_1" : "")}";

    /// <summary>What the keys of texts call a vehicle.</summary>
    public static string InKeys(VehicleType vehicle) => vehicle switch
    {
        VehicleType.Dumper => "dumper",
        VehicleType.Drone => "dron",
        VehicleType.Tanker => "tanker",
        _ => "lorry",
    };
}
