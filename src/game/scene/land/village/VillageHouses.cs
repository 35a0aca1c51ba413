namespace Shaftwell.Scene;

/// <summary>Where the miners live.</summary>
internal static class VillageHouses
{
    /// <summary>A shelter, and a fire with room for everybody.</summary>
    public static void DrawCamp(MeshBuilder mesh, VillageLook look)
    {
        look.Shelter(mesh.At(1, 0, -0.4f));
        var fire = mesh.At(-2.8f, 0, 0.8f);

        foreach (var stone in fire.Ring(7, 0.8f))
        {
            stone.Lump(0.28f, VillageLook.Stone);
        }

        fire.Lathe([(0.4f, 0), (0.5f, 0.35f), (0.24f, 0.9f), (0, 1.4f)], Paint.Molten, 7);

        foreach (var seat in (ReadOnlySpan<MeshBuilder>)[fire.At(-0.4f, 0, -1.6f, yaw: 15), fire.At(0.3f, 0, 1.6f, yaw: -15)])
        {
            seat.At(-0.8f, 0.25f, 0, roll: -90).Cylinder(0.27f, 1.6f, Paint.Wood, segments: 7, hasBase: true);
        }
    }

    public static void DrawCabins(MeshBuilder mesh, VillageLook look)
    {
        mesh.At(-2, 0, 0.3f, yaw: 8).Cabin(look);
        mesh.At(2.1f, 0, -0.5f, yaw: -6).Cabin(look);
        mesh.At(0.2f, 0, 1.2f).Barrel(look.Trim);
        mesh.At(4.1f, 0, 0.1f, yaw: 12).Crate(0.9f);
    }

    private static void Cabin(this MeshBuilder mesh, VillageLook look)
    {
        mesh.House(2.7f, 2.2f, 2.6f, look.Wall, Paint.DarkWood, look.Roof, 1.5f, 4);
        mesh.At(0, 3.72f, 0).Box(4, 0.32f, 0.9f, Paint.White, 0.08f);
        mesh.At(-0.5f, 0, 1.35f).Door(look.Trim, 0.9f, 1.5f);
        mesh.At(0.75f, 0.95f, 1.35f).Window(0.6f, 0.7f);
        mesh.At(1.4f, 0.95f, 0, yaw: 90).Window(0.8f, 0.7f);
        mesh.At(0.7f, 2.2f, -0.7f).Box(0.6f, 2.1f, 0.6f, VillageLook.Stone, 0.08f);
        mesh.At(0.7f, 4.2f, -0.7f).Box(0.9f, 0.3f, 0.9f, Paint.White, 0.07f);
    }
}
