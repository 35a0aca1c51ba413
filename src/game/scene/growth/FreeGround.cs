namespace Shaftwell.Scene;

/// <summary>Knows where something can lie beside a building, so that nobody drives over it and no other building wants the ground.</summary>
internal static class FreeGround
{
    /// <summary>So far from the middle of a road nobody who turns there hits anything.</summary>
    private const float RoomForRoad = 4.8f;

    /// <summary>From a road up to the ground above it. The railway runs through the hill that its mine stands on.</summary>
    private const float RoomForVehicle = 3;

    /// <summary>From the edge of a pit, which has a fence.</summary>
    private const float RoomForFence = 3;

    /// <summary>How far things may stand in the yard of another building.</summary>
    private const float WayIntoYard = 0.5f;

    /// <param name="spot">A place of the map.</param>
    /// <param name="building">The middle of the building's own plot.</param>
    /// <param name="height">How high that lies.</param>
    public static bool IsAt(Vector2 spot, Vector2 building, float height) =>
        HaulRoads.All.All(road =>
            road.Roadway == Roadway.Air || height > road.Height + RoomForVehicle || road.DistanceTo(spot) > RoomForRoad)
        && !SiteLine.Pits.Any(quarry => quarry.Covers(spot, RoomForFence))
        && Places.All.All(place => Vector2.Distance(place.Spot, building) < 1 || place.DistanceTo(spot) > -WayIntoYard);
}
