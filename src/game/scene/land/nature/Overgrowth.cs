namespace Shaftwell.Scene;

/// <summary>What grows and falls where nobody works yet.</summary>
internal static class Overgrowth
{
    public static void YoungPlants(this MeshBuilder mesh, Place place, LandLook land)
    {
        const int count = 26;
        const float roadWidth = 3;
        var random = new Random((int)((place.X * 7) + place.Z));

        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = GoldenAngle.SinCos(i);
            var spot = place.Spot + (place.Plot / 2 * new Vector2(cos, sin) * MathF.Sqrt((i + 0.5f) / count));

            if (HaulRoads.PassNear(spot, roadWidth))
            {
                continue;
            }

            land.Young[random.Next(land.Young.Count)].Grow(mesh.At(spot.X, 0, spot.Y), random, 0.75f);
        }
    }

    /// <summary>
    /// Closes a pit with a floor like its first layer: a slow machine shows this one for some seconds after that has come.
    /// </summary>
    public static void Close(this MeshBuilder mesh, Quarry quarry)
    {
        var height = quarry.LayerHeight(0);
        mesh.Slab(quarry.Floor(), height, height, quarry.Look.Layers[0], rim: 0);
    }
}
