using Shaftwell.Ui;

namespace Shaftwell.Production;

/// <summary>How the interface presents the vehicles of a type.</summary>
/// <param name="Word">What the keys of texts call them.</param>
/// <param name="Icon">One of them.</param>
/// <param name="AmountIcon">Stands beside the price of one more.</param>
/// <param name="SizeIcon">Stands beside the price of a larger one.</param>
public sealed record VehicleLook(string Word, Sprite Icon, string AmountIcon, string SizeIcon)
{
    private static readonly Dictionary<VehicleType, VehicleLook> Looks = new()
    {
        [VehicleType.Dumper] = new(
            "dumper", Icons.Dumper, "Sw_ui_icon_dumpers_amount_preview", "Sw_ui_icon_dumpers_size_preview"),
        [VehicleType.Lorry] = new(
            "lorry", Icons.Lorry, "Sw_ui_icon_upgrade_lorry_amount_preview", "Sw_ui_icon_upgrage_lorry_size_preview"),
        [VehicleType.Drone] = new(
            "dron", Icons.Drone, "SW_ui_icon_ruby_mine_warehouse_drone_amount", "SW_ui_icon_ruby_mine_warehouse_drone_size"),
        [VehicleType.Tanker] = new(
            "tanker", Icons.Tanker, "SW_ui_icon_emerald_tanker_amount", "SW_ui_icon_emerald_tanker_size"),
    };

    public static VehicleLook Of(VehicleType vehicle) => Looks[vehicle];
}
