namespace Shaftwell.Scene;

/// <summary>Lamps beside asphalt roads, where nothing else needs the room.</summary>
internal static class StreetLamps
{
    private const float Spacing = 21;

    public static void Lamps(this MeshBuilder mesh, HaulRoad road, Terrain terrain)
    {
        foreach (var spot in Spots(road, terrain))
        {
            mesh.At(spot.X, 0, spot.Y).StreetLamp();
        }
    }

    public static IEnumerable<Vector2> Spots(HaulRoad road, Terrain terrain)
    {
        const float fromMiddle = 3.5f;

        if (road.Roadway != Roadway.Asphalt)
        {
            yield break;
        }

        for (var distance = 6f; distance < road.Length; distance += Spacing)
        {
            var (spot, ahead) = (road.Spot(distance), road.Heading(distance));
            var side = new Vector2(-ahead.Y, ahead.X) * fromMiddle;

            if (terrain.Clearance(spot - side) > 0.5f)
            {
                yield return spot - side;
            }
            else if (terrain.Clearance(spot + side) > 0.5f)
            {
                yield return spot + side;
            }
        }
    }
}
