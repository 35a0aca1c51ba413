namespace Shaftwell.Scene;

/// <summary>
/// What the miners build for themselves: a larger thing with each rank that they stay in a land. None hides another one, or a building
/// of the site. All of it goes with them into the next land, where the same ranks make it finer.
/// </summary>
public static class Village
{
    /// <summary>The keys of what each rank in a land adds above all: its landmark.</summary>
    private static readonly string[] Landmarks =
        ["village_camp", "village_cabins", "village_mill", "village_belfry", "village_lighthouse"];

    /// <summary>In the order in which they come, the landmark of a rank first; all of it is seen from where the game begins.</summary>
    private static readonly (int Rank, Place Place, Action<MeshBuilder, VillageLook> Draw)[] Things =
    [
        (1, Climate.OnLawn(6.4f, 7.6f, -12, 4.6f, 1.2f), VillageHouses.DrawCamp),
        (2, Climate.OnLawn(-13.4f, 1.2f, -10, 4.8f, 1.2f), VillageHouses.DrawCabins),
        (2, Climate.OnLawn(-68.6f, -69, 0, 2, 1.05f), VillageTowers.DrawBalloon),
        (3, new Place(-69.2f, -11, 16, 1.1f) { Yard = 5.4f }, VillageTowers.DrawMill),
        (4, Climate.OnLawn(-3.4f, 7.6f, -20, 4, 1.3f), VillageTowers.DrawBelfry),
        (5, new Place(-69.8f, -34, 20, 1.2f) { Yard = 5.4f }, VillageTowers.DrawLighthouse),
    ];

    public static int Count => Things.Length;

    /// <summary>Nothing grows within their yards.</summary>
    public static IEnumerable<Place> Plots => Things.Select(static thing => thing.Place);

    /// <summary>Which rank in a land gives one of its things, from 1.</summary>
    public static int RankOf(int index) => Things[index].Rank;

    /// <summary>What a rank adds above all.</summary>
    /// <param name="rank">Of those in the land, from 1.</param>
    /// <returns>The key of its name, and where it stands on the map.</returns>
    public static (string Name, Vector2 Spot) LandmarkOf(int rank) =>
        (Landmarks[rank - 1], Array.Find(Things, thing => thing.Rank == rank).Place.Spot);

    /// <summary>Builds one of its things where it stands on the map.</summary>
    /// <param name="index">From 0, which comes first.</param>
    /// <param name="season">Chooses what it is built of.</param>
    public static Structure Build(int index, Season season) => Things[index].Place.Put(new Thing(Things[index].Draw, season));

    private sealed class Thing(Action<MeshBuilder, VillageLook> draw, Season season)
        : Structure("Village", SharedMesh.Of(draw, Climate.Of(season).Village));
}
