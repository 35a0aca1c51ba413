using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>What the miners build for themselves, a larger thing with each rank that they stay in a land.</summary>
public static class Village
{
    /// <summary>In the order in which they come; all of it is seen from where the game begins.</summary>
    private static readonly (Place Place, Action<MeshBuilder, VillageLook> Draw)[] Things =
    [
        (Climate.OnLawn(-12.6f, 5, -12, 6, 1.15f), VillageHouses.DrawCamp),
        (Climate.OnLawn(-12.5f, -0.6f, -10, 5.2f, 1.12f), VillageHouses.DrawCabins),
        (new Place(-69.2f, -30.4f, 16, 1.25f) { Yard = 5.4f }, VillageTowers.DrawMill),
        (Climate.OnLawn(-14, -8.6f, -20, 3, 1.2f), VillageTowers.DrawBelfry),
        (new Place(-69.7f, -43.4f, 20, 1.3f) { Yard = 6.4f }, VillageTowers.DrawLighthouse),
    ];

    public static int Count => Things.Length;

    /// <summary>Nothing grows within their yards.</summary>
    public static IEnumerable<Place> Plots => Things.Select(static thing => thing.Place);

    /// <summary>Builds one of its things where it stands on the map.</summary>
    /// <param name="index">From 0, which comes first.</param>
    /// <param name="season">Chooses what it is built of.</param>
    public static Structure Build(int index, Season season) => Things[index].Place.Put(new Thing(Things[index].Draw, season));

    private sealed class Thing(Action<MeshBuilder, VillageLook> draw, Season season)
        : Structure("Village", SharedMesh.Of(draw, Climate.Of(season).Village));
}
