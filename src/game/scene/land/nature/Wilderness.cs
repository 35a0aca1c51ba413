namespace Shaftwell.Scene;

/// <summary>Lets everything grow that nobody planted.</summary>
internal sealed class Wilderness(MeshBuilder mesh, Terrain terrain, Climate climate)
{
    private static readonly Vector2 Low = new(-78, -162);
    private static readonly Vector2 High = new(168, 48);

    private readonly Random random = new(3);
    private readonly Crowd crowd = new();

    public void Grow()
    {
        KeepLampsFree();
        GrowWoods();
        GrowMeadows();
        StrewStones();
        GrowPalms();
    }

    private void KeepLampsFree()
    {
        foreach (var lamp in HaulRoads.All.SelectMany(road => StreetLamps.Spots(road, terrain)))
        {
            crowd.TryTake(lamp, 0);
        }
    }

    /// <summary>Trees stand in clumps and well inside a step, so that its edge stays clean.</summary>
    private void GrowWoods()
    {
        for (var i = 0; i < 26000; i++)
        {
            var spot = AnySpot();

            if (terrain.Stand(spot, 0.45f) is { } height
                && Density(spot) > (height < 1 ? 0.15f : -0.35f)
                && TryTake(spot, 2.35f))
            {
                Grow(LookAt(spot).Wood, spot, height);
            }
        }
    }

    private void GrowMeadows()
    {
        for (var i = 0; i < 2600; i++)
        {
            var spot = AnySpot();

            if (terrain.Stand(spot, 0) is { } height
                && LookAt(spot).Meadow is { Count: > 0 } meadow
                && TryTake(spot, 1.5f))
            {
                Grow(meadow, spot, height);
            }
        }
    }

    /// <summary>Stones lie on bare soil, out of everybody's way.</summary>
    private void StrewStones()
    {
        for (var i = 0; i < 900; i++)
        {
            var spot = AnySpot();
            var clearance = terrain.Clearance(spot);

            if (clearance is > 0.3f and < 1.3f && terrain.Stand(spot, -0.4f) == null && TryTake(spot, 1.6f))
            {
                LookAt(spot).Stones.Grow(mesh.At(spot.X, 0, spot.Y), random, i % 5 == 0 ? 0.6f : 0.24f);
            }
        }
    }

    /// <summary>Palms line the beach on the sunny side, far enough inland that no leaf hangs over the water.</summary>
    private void GrowPalms()
    {
        var beach = new Track([.. Coast.Shore.Widen(_ => -1.2f).Select(spot => SiteMap.Ground(spot))], isClosed: true);

        for (var distance = 0f; distance < beach.Length; distance += 11)
        {
            var spot = beach.PositionAt(distance + (3 * random.NextSingle()));
            var isSunny = spot.Z > -60 || (spot.X > 120 && spot.Z > -128);
            var ground = SiteMap.FromAbove(spot);
            var isFree = HasRoom(ground) && Places.All.All(place => place.DistanceTo(ground) > 1);

            if (isSunny && random.Next(4) > 0 && isFree)
            {
                LookAt(ground).Shore.Grow(mesh.At(spot), random, 1.1f);
            }
        }
    }

    private LandLook LookAt(Vector2 spot) => climate[terrain.LandscapeAt(spot)];

    private bool TryTake(Vector2 spot, float distance) => HasRoom(spot) && crowd.TryTake(spot, distance);

    /// <summary>Whether neither the season nor the village needs the spot.</summary>
    private bool HasRoom(Vector2 spot) =>
        climate.Sights.Select(static sight => sight.Place).Concat(Village.Plots).All(place => place.DistanceTo(spot) > 0);

    private static float Density(Vector2 spot) =>
        MathF.Sin((spot.X * 0.16f) + (2 * MathF.Sin(spot.Y * 0.09f)))
        + MathF.Sin((spot.Y * 0.19f) + (2 * MathF.Sin((spot.X * 0.07f) + 1)));

    private void Grow(IReadOnlyList<Species> mix, Vector2 spot, float height) =>
        mix[random.Next(mix.Count)].Grow(mesh.At(spot.X, height, spot.Y), random);

    private Vector2 AnySpot() => Low + ((High - Low) * new Vector2(random.NextSingle(), random.NextSingle()));
}
