using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Upgrades;

/// <summary>The ground on which the player sees what he buys for a building, from its one corner to the other.</summary>
internal readonly record struct BuildingGrounds(Vector3 Low, Vector3 High)
{
    public Vector3 Middle => (Low + High) / 2;

    public Vector3 Size => High - Low;

    public static BuildingGrounds Of(UpgradedBuilding building)
    {
        var kind = Building.Of(building.Group);
        var spot = building.SceneObject.WorldPosition;

        if (kind.Line is { } line && SiteLine.Of(line).Sights.TryGetValue(kind, out var sights))
        {
            return Around([spot, .. sights.Select(static sight => SiteMap.Origin + sight)]);
        }

        if (kind.IsBoughtOnce && SiteLine.Of(kind).Ground is var (pit, size) && size != Vector3.Zero)
        {
            pit += SiteMap.Origin;
            return Around(spot, pit - (size / 2), pit + (size / 2));
        }

        // Who buys a vehicle shall see it at work.
        return kind.Fleets is [var ore, var lorries]
            ? Around(spot, SiteLine.RoadOf(ore).UnloadPoint, BeginOf(lorries))
            : new(spot, spot);
    }

    /// <summary>Where new vehicles come onto their road, or load where that is far from the house.</summary>
    private static Vector3 BeginOf(Fleet fleet)
    {
        var road = SiteLine.RoadOf(fleet);
        return road.WorldPoint(road.LeadsFar ? road.Load : road.Begin);
    }

    private static BuildingGrounds Around(params ReadOnlySpan<Vector3> places)
    {
        var (low, high) = (places[0], places[0]);

        foreach (var place in places[1..])
        {
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }

        return new(low, high);
    }
}
