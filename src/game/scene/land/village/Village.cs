namespace Shaftwell.Scene;

/// <summary>
/// What the miners build for themselves: something new with each rank. None hides another one, or a building of the site. All of it goes with
/// them into the next land, where something finer takes its place at the same ranks. In the end that is covered with gold.
/// </summary>
public static class Village
{
    private static readonly Place Green = Climate.OnLawn(6.4f, 7.6f, -12, 4.6f, 1.2f);
    private static readonly Place Row = Climate.OnLawn(-13.4f, 1.2f, -10, 4.8f, 1.2f);
    private static readonly Place Beach = new(-69.2f, -11, 16, 1.1f) { Yard = 5.4f };
    private static readonly Place Square = Climate.OnLawn(-3.4f, 7.6f, -20, 4, 1.3f);

    /// <summary>
    /// By land, and by the ranks that one stays there. The landmark of a rank comes first. All of them are seen from where the game begins.
    /// </summary>
    private static readonly (int Land, int Rank, string Name, Place Place, Action<MeshBuilder, VillageLook> Draw)[] Things =
    [
        (1, 1, "village_camp", Green, VillageHouses.DrawCamp),
        (1, 2, "village_cabins", Row, VillageHouses.DrawCabins),
        (1, 2, "", Climate.OnLawn(-68.6f, -69, 0, 2, 1.05f), VillageTowers.DrawBalloon),
        (1, 3, "village_mill", Beach, VillageTowers.DrawMill),
        (1, 4, "village_belfry", Square, VillageTowers.DrawBelfry),
        (1, 5, "village_lighthouse", new Place(-69.8f, -34, 20, 1.2f) { Yard = 5.4f }, VillageTowers.DrawLighthouse),
        (2, 1, "village_wheel", Green, VillageFair.DrawFerrisWheel),
        (2, 2, "village_inn", Row, VillageHouses.DrawInn),
        (2, 3, "village_observatory", Beach, VillageTowers.DrawObservatory),
        (2, 4, "village_clock", Square, VillageTowers.DrawClockTower),
        (3, 1, "village_carousel", Green, VillageFair.DrawCarousel),
        (3, 2, "village_castle", Row, VillageHouses.DrawCastle),
        (3, 3, "village_rocket", Beach, VillageFair.DrawRocket),
        (3, 4, "village_monument", Square, VillageFair.DrawMonument),
    ];

    public static int Count => Things.Length;

    /// <summary>Nothing grows within their yards.</summary>
    public static IEnumerable<Place> Plots => Things.Select(static thing => thing.Place);

    /// <summary>Which rank in a land gives one of its things, from 1.</summary>
    public static int RankOf(int index) => Things[index].Rank;

    /// <summary>What stands there, and how many layers of gold it has got.</summary>
    /// <param name="countLands">In how many lands the miners have come as far as a rank there.</param>
    public static IEnumerable<(int Index, int Layers)> FindStanding(Func<int, int> countLands) =>
        from thing in Things.Index()
        where thing.Item.Land <= countLands(thing.Item.Rank)
        group thing by thing.Item.Place.Spot into same
        let last = same.Last()
        select (last.Index, countLands(last.Item.Rank) - last.Item.Land);

    /// <summary>What a rank adds above all.</summary>
    /// <param name="rank">Of those in the land, from 1.</param>
    /// <param name="lands">In how many lands the miners have come so far.</param>
    /// <returns>The key of its name, and where it stands on the map.</returns>
    public static (string Name, Vector2 Spot) LandmarkOf(int rank, int lands)
    {
        var landmark = Things.Last(thing => thing.Rank == rank && thing.Land <= lands && thing.Name.Length > 0);
        return (landmark.Name, landmark.Place.Spot);
    }

    /// <summary>Builds one of its things where it stands on the map.</summary>
    /// <param name="index">From 0, which comes first.</param>
    /// <param name="season">Chooses what it is built of.</param>
    public static Structure Build(int index, Season season) => Things[index].Place.Put(new Thing(Things[index].Draw, season));

    private sealed class Thing(Action<MeshBuilder, VillageLook> draw, Season season)
        : Structure("Village", SharedMesh.Of(draw, Climate.Of(season).Village));
}
