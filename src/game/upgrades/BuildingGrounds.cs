using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Upgrades;

/// <summary>Knows the ground on which the player sees what he buys for a building.</summary>
internal static class BuildingGrounds
{
    /// <summary>The ground that a high house hides.</summary>
    private static readonly Vector3 BehindRoof = new(0, 0, -8);

    public static Extent Of(UpgradedBuilding building)
    {
        var kind = Building.Of(building.Group);
        var spot = building.SceneObject.WorldPosition;

        if (kind.Line is { } line && SiteLine.Of(line).Sights.TryGetValue(kind, out var sights))
        {
            return Extent.Around([spot, .. sights]);
        }

        if (kind.IsBoughtOnce && SiteLine.Of(kind).Ground is var (pit, size) && size != Vector3.Zero)
        {
            return Extent.Around(spot, spot + BehindRoof, pit - (size / 2), pit + (size / 2));
        }

        // Who buys a vehicle shall see it at work. The exchange has none, but the highest roof.
        return kind.Fleets is [var ore, var lorries]
            ? Extent.Around(spot, SiteLine.RoadOf(ore).UnloadPoint, BeginOf(lorries))
            : Extent.Around(spot, spot + BehindRoof);
    }

    /// <summary>Where new vehicles come onto their road, or load where that is far from the house.</summary>
    private static Vector3 BeginOf(Fleet fleet)
    {
        var road = SiteLine.RoadOf(fleet);
        return road.WorldTrack.PositionAt(road.LeadsFar ? road.Load : road.Begin);
    }
}
