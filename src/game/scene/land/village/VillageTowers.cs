/*
 * Draws the tall things of the village, each from the ground up around its own origin. Village
 * calls these methods through its table and shares the finished mesh, so they depend on nothing
 * but the look. Most bodies are lathed from pairs of radius and height, with a colour chosen for
 * each band between two pairs. Doors, windows and roofs are placed by hand against those numbers,
 * so a changed profile or height means moving them too.
 */
namespace Shaftwell.Scene;

/// <summary>What one sees of the miners' village from afar.</summary>
internal static class VillageTowers
{
    /// <summary>Its sails never rest. They look to the sea, where the wind comes from, and so keep clear of the road.</summary>
    public static void DrawMill(MeshBuilder mesh, VillageLook look)
    {
        mesh.Cylinder(2.2f, 0.5f, VillageLook.Stone, rim: 0.15f, segments: 12);
        // Six points make five bands. Two points share the height of 1, which gives a narrow ledge
        // between the trimmed foot and the wall; the last two bands are the white collar below the
        // roof.
        mesh.At(0, 0.45f, 0).Lathe(
            [(2, 0), (1.9f, 1), (1.85f, 1), (1.4f, 5.6f), (1.75f, 5.7f), (1.75f, 6.1f)],
            band => band switch { 0 => look.Trim, > 2 => Paint.White, _ => look.Wall },
            segments: 8);
        mesh.At(0, 6.5f, 0).Lathe([(1.9f, 0), (1.8f, 0.5f), (1.1f, 1.7f), (0, 2.3f)], look.Roof, 10);
        mesh.At(0, 0.45f, 1.95f).Door(Paint.DarkWood, 1, 1.8f);
        // The wall tapers: 3.45 above its foot the radius is down to about 1.61, so the window
        // sits much closer to the middle than the door.
        mesh.At(0, 3.9f, 1.6f).Window(0.7f, 0.8f);
        // Shaft and sails share this frame, so one yaw turns them together, while door and window
        // keep facing the front.
        var cap = mesh.At(0, 7, 0, yaw: -62);
        cap.At(0, 0, 1.6f, pitch: -90).Cylinder(0.26f, 1.2f, Paint.DarkWood, segments: 7);
        cap.At(0, 0, 2.6f, pitch: -14).Attach(() => new MillSails(look.Trim));
    }

    /// <summary>The bell under its roof calls to work; the banner tells whose village this is.</summary>
    public static void DrawBelfry(MeshBuilder mesh, VillageLook look)
    {
        mesh.At(0, -0.4f, 0).Box(3.9f, 0.85f, 3.9f, VillageLook.Stone, 0.15f);
        var tower = mesh.At(0, 0.45f, 0);
        tower.Box(3.2f, 6.6f, 3.2f, look.Wall, 0.16f);
        tower.Box(3.5f, 1, 3.5f, VillageLook.Stone, 0.12f);
        tower.At(0, 0, 1.65f).Door(look.Trim, 1.2f, 2);
        tower.At(1.62f, 3.4f, 0, yaw: 90).Window(0.9f, 1.5f);
        tower.At(0, 6.5f, 0).Box(3.9f, 0.4f, 3.9f, Paint.White, 0.12f);

        foreach (var post in tower.At(0, 6.8f, 0).Corners(1.4f, 1.4f))
        {
            post.Box(0.44f, 2, 0.44f, Paint.White, 0.07f);
        }

        // The bell hangs free between slab and roof: it spans 7.2 to 8.5, where the slab ends at
        // 6.9 and the roof begins at 8.7.
        tower.At(0, 7.2f, 0).Lathe([(0.85f, 0), (0.62f, 0.4f), (0.5f, 1), (0, 1.3f)], Paint.Gold, 10);
        tower.At(0, 8.7f, 0).PyramidRoof(2.8f, 3, look.Roof);
        tower.At(0, 11.6f, 0).Flag(look.Trim, 2.2f);

        tower.At(0, 6.3f, 1.75f).Banner(look.Trim);
    }

    public static void DrawLighthouse(MeshBuilder mesh, VillageLook look)
    {
        const int stripes = 5;
        const float height = 9;
        mesh.Lump(2.05f, 0.9f, 2, VillageLook.Stone, 0.1f, 0.6f);
        var tower = mesh.At(0, 0.5f, 0);
        // A stripe lies between two rings, so five stripes need six rings.
        var profile = new (float Radius, float Height)[stripes + 1];

        for (var i = 0; i <= stripes; i++)
        {
            // Each stripe is 9 / 5 = 1.8 high, and the radius shrinks from 1.75 at the foot to
            // 1.75 - 0.12 * 5 = 1.15 at the top. The height is a float, so the division keeps its
            // fraction.
            profile[i] = (1.75f - (0.12f * i), height * i / stripes);
        }

        // An odd number of stripes lets the trim's colour both begin and end the tower.
        tower.Lathe(profile, band => band % 2 == 0 ? look.Trim : Paint.White, 12);
        tower.At(0, 0, 1.65f).Door(Paint.DarkWood, 0.9f, 1.7f);
        tower.At(0, height, 0).Cylinder(1.8f, 0.35f, Paint.White, segments: 12);
        tower.At(0, height + 0.3f, 0).Cylinder(1, 1.7f, Paint.Lamp, segments: 8);

        foreach (var post in tower.At(0, height + 0.3f, 0).Ring(8, 1.05f))
        {
            post.Box(0.14f, 1.7f, 0.14f, Paint.Charcoal, 0);
        }

        tower.At(0, height + 1.9f, 0).Lathe([(1.5f, 0), (1.45f, 0.25f), (0.9f, 1), (0, 1.5f)], look.Roof, 12);
        tower.At(0, height + 3.4f, 0).Ball(0.24f, Paint.Gold, 8, 4);
    }

    /// <summary>Hovers over a post, where nobody needs the ground.</summary>
    public static void DrawBalloon(MeshBuilder mesh, VillageLook look)
    {
        mesh.Cylinder(0.9f, 0.4f, VillageLook.Stone, rim: 0.1f, segments: 10);
        mesh.Cylinder(0.09f, 3, Paint.DarkWood, segments: 5);
        var basket = mesh.At(0, 3, 0);
        basket.Box(1.5f, 1, 1.5f, Paint.Wood, 0.12f);
        basket.At(0, 0.85f, 0).Box(1.7f, 0.25f, 1.7f, look.Trim, 0.1f);

        foreach (var rope in basket.Corners(0.65f, 0.65f))
        {
            // The ropes end at 2.4, a little above the cloth's lower edge at 2.2. They stand 0.92
            // from the middle, and the cloth is already wider than that at their tips, so it hides
            // them.
            rope.Cylinder(0.06f, 2.4f, Paint.DarkWood, segments: 4);
        }

        basket.At(0, 2.2f, 0).StripedCloth(
            look.Trim, (0.9f, 0), (2.3f, 1.6f), (3.4f, 3.6f), (3.7f, 5.2f), (3.3f, 6.8f), (2, 8), (0.1f, 8.5f));
    }

    /// <summary>Its telescope looks out of the dome.</summary>
    public static void DrawObservatory(MeshBuilder mesh, VillageLook look)
    {
        mesh.Cylinder(2.15f, 0.5f, VillageLook.Stone, rim: 0.15f, segments: 14);
        mesh.At(0, 0.45f, 0).Cylinder(1.9f, 3.4f, look.Wall, segments: 14);
        mesh.At(0, 3.7f, 0).Cylinder(2.15f, 0.5f, look.Trim, segments: 14);
        mesh.At(0, 4.15f, 0).Dome(2, 2, look.Roof, 16, 5);
        mesh.At(0, 0.45f, 1.85f).Door(Paint.DarkWood, 1, 1.8f);
        // The tube starts inside the dome and leans 50 degrees to the front. About 1 of its length
        // of 2.6 stays hidden, so it seems to come out of the roof without an opening being cut.
        var telescope = mesh.At(0, 4.9f, 0.6f, pitch: 50);
        telescope.Cylinder(0.62f, 2.6f, Paint.White, segments: 10);
        telescope.At(0, 2.4f, 0).Cylinder(0.75f, 0.5f, Paint.Gold, segments: 10);
    }

    public static void DrawClockTower(MeshBuilder mesh, VillageLook look)
    {
        mesh.At(0, -0.4f, 0).Box(3.9f, 0.85f, 3.9f, VillageLook.Stone, 0.15f);
        var tower = mesh.At(0, 0.45f, 0);
        tower.Box(2.8f, 6, 2.8f, look.Wall, 0.16f);
        tower.At(0, 0, 1.45f).Door(look.Trim, 1.2f, 2);
        tower.At(0, 5.8f, 0).Box(3.7f, 3.4f, 3.7f, look.Trim, 0.16f);
        tower.At(0, 9, 0).Box(4.1f, 0.4f, 4.1f, Paint.White, 0.12f);
        tower.At(0, 9.3f, 0).PyramidRoof(2.8f, 3.6f, look.Roof);
        tower.At(0, 12.9f, 0).Ball(0.4f, Paint.Gold, 8, 5);

        foreach (var side in (ReadOnlySpan<float>)[0, 90])
        {
            // The yaw has to come in a step of its own: only then does the 1.8 lead outwards from
            // the turned side. So one clock faces the front and one the side towards positive x,
            // at half the height of the head, 5.8 + 3.4 / 2 = 7.5.
            tower.At(0, 7.5f, 0, yaw: side).At(0, 0, 1.8f, pitch: 90).Clock();
        }
    }
}
