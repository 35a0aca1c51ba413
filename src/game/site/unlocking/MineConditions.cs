using System.Globalization;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>What a mine asks for: that the line before it has grown up.</summary>
internal static class MineConditions
{
    public static IReadOnlyList<ConditionRule> Of(Building mine, EnvironmentModel units)
    {
        var (offer, before) = (mine.Offer!, mine.LineBefore);
        return
        [
            Needs(units, before.OreVehicles, offer.Vehicles.Ore, offer.Texts.Ore),
            Needs(units, before.Lorries, offer.Vehicles.Lorries, offer.Texts.Lorries),
        ];
    }

    private static ConditionRule Needs(EnvironmentModel units, Fleet fleet, int vehicles, string text)
    {
        return new ConditionRule
        {
            Guard = () => units.GetLevel(fleet.Amount) >= vehicles,
            Description = () => text,

            // The texts about gold vehicles leave one gap for both numbers.
            Target = () => fleet.Line == Line.Gold ? [$"{Owned()}/{Number(vehicles)}"] : [Owned(), Number(vehicles)],
            Needed = vehicles,
            Progress = () => (float)units.GetLevel(fleet.Amount) / vehicles,
            Place = fleet.Line.Warehouse.Group,
            Icon = fleet.Vehicle switch
            {
                VehicleType.Dumper => Icons.Dumper,
                VehicleType.Lorry => Icons.Lorry,
                VehicleType.Drone => Icons.Drone,
                VehicleType.Tanker => Icons.Tanker,
            },
        };

        string Owned() => Number(units.GetLevel(fleet.Amount));

        static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
    }
}
