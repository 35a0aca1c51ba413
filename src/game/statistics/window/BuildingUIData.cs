using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>One of the three figures on a building's panel.</summary>
/// <param name="Label">The text key of what it tells.</param>
/// <param name="Units">The text key of what it is counted in; empty for a mere number.</param>
/// <param name="Value">Finds it among all that is known of the building.</param>
public sealed record PanelLine(string Label, string Units, Func<FactoryStatisticData, double> Value);

/// <summary>Which three figures a panel shows. That depends on the kind of building.</summary>
public sealed record BuildingUIData(PanelLine First, PanelLine Second, PanelLine Third)
{
    private static readonly PanelLine Digs =
        new("statpanel_digs", "statpanel_units_per_minute", static building => building.ProductionSpeed);

    private static readonly PanelLine Store =
        new("statpanel_store", "statpanel_units_ore", static building => building.Capacity);

    private static readonly BuildingUIData Mine = new(Digs, Store, new(
        "statpanel_loads_in", "time_seconds_short", static building => Math.Round(building.LoadingTime, 2)));

    private static readonly BuildingUIData Refinery = new(
        Digs with { Label = "statpanel_refines" },
        Store,
        new("statpanel_unloads_in", "time_seconds_short", static building => Math.Round(building.UnloadingTime, 2)));

    private static readonly BuildingUIData MiniMine =
        new(Digs, Store, new("statpanel_trolleys", "", static building => building.VehicleAmount));

    private static readonly BuildingUIData Warehouse = new(
        new("statpanel_vehicles", "", static building => building.VehicleAmount),
        new("statpanel_dumper", "statpanel_units_ore", static building => Math.Round(building.DumpersCapacity)),
        new("statpanel_lorry", "", static building => Math.Round(building.LorriesCapacity)));

    public static BuildingUIData Of(Building building)
    {
        var line = building.Line!;
        return building == line.Mine ? Mine
            : building == line.Refinery ? OfRefinery(line)
            : building == line.MiniMine ? MiniMine
            : OfWarehouse(line);
    }

    /// <summary>All refineries count the ore they use, but that of the diamonds counts what it makes.</summary>
    private static BuildingUIData OfRefinery(Line line) =>
        line == Line.Diamond ? Refinery with { First = Digs with { Label = "statpanel_makes" } } : Refinery;

    /// <summary>Each line brings its ore in vehicles of its own kind, and only gold leaves in bars.</summary>
    private static BuildingUIData OfWarehouse(Line line) => Warehouse with
    {
        Second = Warehouse.Second with { Label = $"statpanel_{line.OreVehicles.Vehicle}".ToLowerInvariant() },
        Third = Warehouse.Third with { Units = line == Line.Gold ? "statpanel_units_bars" : "" },
    };
}
