/*
 * Draws the homes of the village, one for each land, from parts that MeshBuilder and the season's
 * look provide. Village calls the public methods through its table; DrawCabins sets up the same
 * Cabin twice. Parts overlap a little where they meet, so a changed height has to be carried on to
 * whatever stands on top.
 */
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
            // The roll lays the log along x, and starting at -0.8 centres its length of 1.6 on the
            // seat. Lying down it shows both ends, so it needs a base, which the standing
            // cylinders here do without.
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

    /// <summary>There is a bed for everybody, and a meal.</summary>
    public static void DrawInn(MeshBuilder mesh, VillageLook look)
    {
        mesh.House(6.4f, 4, 2.9f, look.Wall, Paint.DarkWood, look.Roof, 1.9f, 7);
        mesh.At(0, 0, 1.5f).Door(look.Trim, 1.3f, 1.9f);
        mesh.At(0, 2.1f, 1.9f).Awning(2.2f, 1.1f, look.Trim, 5);
        mesh.At(2, 4.4f, -0.7f).Box(0.8f, 2.3f, 0.8f, VillageLook.Stone, 0.08f);

        foreach (var floor in (ReadOnlySpan<float>)[0.9f, 2.6f])
        {
            foreach (var side in mesh.At(0, floor, 1.5f).BothSides())
            {
                // Half of this window is 0.35 wide, so it begins at 1.15 and just clears the
                // awning, which ends at 1.1.
                side.At(1.5f, 0, 0).Window(0.7f, 0.8f);
                side.At(2.6f, 0, 0).Window(0.7f, 0.8f);
            }
        }

        mesh.At(-3.7f, 0, 1.2f).Barrel(look.Trim);
    }

    public static void DrawCastle(MeshBuilder mesh, VillageLook look)
    {
        mesh.Box(5.8f, 2.6f, 2.6f, VillageLook.Stone.Shade(1.15f), 0.12f);
        mesh.At(0, 2.4f, -0.2f).Box(2.6f, 2.8f, 1.9f, look.Wall, 0.12f);
        mesh.At(0, 5.1f, -0.2f).PyramidRoof(2, 2, look.Roof);
        mesh.At(0, 7, -0.2f).Flag(look.Trim, 1.8f);
        mesh.At(0, 0, 1.35f).Door(Paint.DarkWood, 1.5f, 1.9f);

        // The corners lie at the ends of the wall, 5.8 / 2 = 2.9, so the round towers hide its
        // edges. A lighter shade of the same stone sets them off from it.
        foreach (var tower in mesh.Corners(2.9f, 1.2f))
        {
            tower.Cylinder(0.8f, 4, VillageLook.Stone.Shade(1.25f), segments: 10);
            tower.At(0, 3.9f, 0).Lathe([(1.1f, 0), (1.1f, 0.2f), (0, 2)], look.Roof, 10);
            tower.At(0, 5.8f, 0).Ball(0.24f, Paint.Gold, 6, 4);
        }
    }

    private static void Cabin(this MeshBuilder mesh, VillageLook look)
    {
        mesh.House(2.7f, 2.2f, 2.6f, look.Wall, Paint.DarkWood, look.Roof, 1.5f, 4);
        mesh.At(0, 3.72f, 0).Box(4, 0.32f, 0.9f, Paint.White, 0.08f);
        // The front wall lies at 2.6 / 2 = 1.3. Door and window stand 0.05 before it, as surfaces
        // in one plane would flicker.
        mesh.At(-0.5f, 0, 1.35f).Door(look.Trim, 0.9f, 1.5f);
        mesh.At(0.75f, 0.95f, 1.35f).Window(0.6f, 0.7f);
        mesh.At(1.4f, 0.95f, 0, yaw: 90).Window(0.8f, 0.7f);
        // The chimney starts at the top of the walls, hidden by the roof, and ends at 4.3, above
        // the ridge at 2.2 + 1.5 = 3.7.
        mesh.At(0.7f, 2.2f, -0.7f).Box(0.6f, 2.1f, 0.6f, VillageLook.Stone, 0.08f);
        mesh.At(0.7f, 4.2f, -0.7f).Box(0.9f, 0.3f, 0.9f, Paint.White, 0.07f);
    }
}
