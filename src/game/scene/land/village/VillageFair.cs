/*
 * Draws four of the village's things in the colours of a season's look. Village keeps the public
 * methods as delegates in its table and hands them to SharedMesh.Of, so they add shapes around the
 * origin and leave the placing to Village. What turns can't belong to that still mesh: the Ferris
 * wheel and the carousel attach a Part with a Turning, whose own mesh comes from DrawWheel or
 * DrawRide.
 */
namespace Shaftwell.Scene;

/// <summary>What the miners enjoy, and what they are proud of.</summary>
internal static class VillageFair
{
    private static readonly Ink[] Gondolas = [Paint.Red, Paint.Gold, Paint.Sky, Paint.White];

    public static void DrawFerrisWheel(MeshBuilder mesh, VillageLook look)
    {
        const float axle = 4.5f;
        mesh.Box(5, 0.4f, 3, VillageLook.Stone, 0.12f);

        foreach (var z in (ReadOnlySpan<float>)[-1, 1])
        {
            foreach (var lean in (ReadOnlySpan<float>)[-24, 24])
            {
                // A roll of 180 lets the legs hang from the axle. They reach 4.5 * 1.07 * cos 24°
                // = 4.4 down, so their feet end at 0.1, within the slab of 0.4.
                mesh.At(0, axle, z, roll: 180 + lean).Box(0.32f, axle * 1.07f, 0.32f, look.Trim, 0);
            }
        }

        mesh.At(0, axle, -1.3f, pitch: 90).Cylinder(0.4f, 2.6f, Paint.Gold, segments: 10);
        // The wheel is drawn around its own origin, so it turns about the axle. Its lowest gondola
        // reaches 3.3 + 0.1 + 0.68 = 4.08 down, to 0.42, just above the slab; a larger radius
        // needs a higher axle.
        mesh.At(0, axle, 0).Attach(static () => new Part("Wheel", SharedMesh.Of(DrawWheel)) { new Turning(24, -Vector3.UnitZ) });
    }

    /// <summary>Whoever rides on it goes round and round.</summary>
    public static void DrawCarousel(MeshBuilder mesh, VillageLook look)
    {
        mesh.Cylinder(3.4f, 0.5f, VillageLook.Stone, rim: 0.15f, segments: 18);
        mesh.At(0, 0.5f, 0).Attach(() => new Part("Carousel", SharedMesh.Of(DrawRide, look.Trim)) { new Turning(12, Vector3.UnitY) });
    }

    public static void DrawRocket(MeshBuilder mesh, VillageLook look)
    {
        mesh.Cylinder(2.15f, 0.5f, VillageLook.Stone, rim: 0.15f, segments: 14);
        // Six points make five bands, counted from below: band 0 and the two of the nose get the
        // trim, the hull between them is white.
        mesh.At(0, 1, 0).Lathe(
            [(0.75f, 0), (1.2f, 1.4f), (1.25f, 4), (1, 5.4f), (0.6f, 6.6f), (0, 7.4f)],
            band => band is 0 or > 2 ? look.Trim : Paint.White,
            14);
        mesh.At(0, 4, 1.2f, pitch: 90).Cylinder(0.5f, 0.14f, Paint.Gold, segments: 12);
        mesh.At(0, 4, 1.32f, pitch: 90).Cylinder(0.36f, 0.1f, Paint.Glass, segments: 12);

        foreach (var fin in mesh.At(0, 0.5f, 0).Ring(4, 1.3f))
        {
            fin.Box(0.5f, 2.4f, 0.5f, look.Trim, 0.1f);
        }

        mesh.At(-1.9f, 0.4f, -0.4f).Box(0.5f, 6.4f, 0.5f, Paint.Red, 0);
        mesh.At(-1.3f, 5.2f, -0.3f).Box(1.2f, 0.3f, 0.4f, Paint.Red, 0);
    }

    /// <summary>For the one who has brought them so far.</summary>
    public static void DrawMonument(MeshBuilder mesh, VillageLook look)
    {
        mesh.At(0, -0.4f, 0).Box(3.9f, 0.85f, 3.9f, VillageLook.Stone, 0.15f);
        mesh.At(0, 0.4f, 0).Box(3, 0.6f, 3, Paint.White, 0.12f);
        mesh.At(0, 0.9f, 0).Box(2.1f, 3.2f, 2.1f, look.Wall, 0.12f);
        mesh.At(0, 4, 0).Box(2.6f, 0.4f, 2.6f, Paint.White, 0.12f);
        mesh.At(0, 6.2f, -0.2f, pitch: 90).Coin(Palette.Gold, 2, 0.5f, 20);
        mesh.At(0, 6.2f, 0.3f, pitch: 90).Box(1.1f, 0.2f, 1.1f, Paint.Gold, 0);

        foreach (var corner in mesh.At(0, 0.4f, 0).Corners(1.6f, 1.6f))
        {
            corner.Cylinder(0.18f, 1.3f, Paint.Gold, segments: 6);
            corner.At(0, 1.5f, 0).Ball(0.32f, Paint.Lamp, 8, 4);
        }
    }

    private static void DrawWheel(MeshBuilder mesh)
    {
        const int sides = 12;
        const float radius = 3.3f;

        for (var i = 0; i < sides; i++)
        {
            var spoke = mesh.At(0, 0, 0, roll: i * 360f / sides);
            // Twelve sides at a radius of 3.3 need 2 * 3.3 * tan 15° = 1.77 each, so a length of
            // 1.8 closes the rim.
            spoke.At(0, radius, 0).Box(1.8f, 0.24f, 0.3f, Paint.White, 0);
            spoke.Box(0.14f, radius, 0.14f, Paint.White, 0);

            if (i % 2 == 0)
            {
                // Every other spoke carries a gondola; halving i first lets the six of them run
                // through all four colours before two repeat.
                spoke.At(0, radius + 0.1f, 0).Ball(0.68f, Gondolas[i / 2 % Gondolas.Length], 8, 5);
            }
        }
    }

    private static void DrawRide(MeshBuilder mesh, Ink cloth)
    {
        mesh.Cylinder(3.1f, 0.2f, Paint.Wood, segments: 18);
        mesh.Cylinder(0.6f, 3.4f, Paint.Gold, segments: 10);
        mesh.At(0, 3.2f, 0).StripedCloth(cloth, (3.3f, 0), (3.2f, 0.5f), (0.3f, 2));
        mesh.At(0, 5.3f, 0).Ball(0.4f, Paint.Gold, 8, 5);

        foreach (var (i, horse) in mesh.At(0, 0.2f, 0).Ring(8, 2.5f).Index())
        {
            horse.Cylinder(0.08f, 3.1f, Paint.Gold, segments: 5);
            horse.At(0, 0.8f, 0).Box(0.5f, 0.6f, 1.1f, Gondolas[i % Gondolas.Length], 0.1f);
            horse.At(0, 1.2f, 0.5f).Box(0.34f, 0.7f, 0.4f, Gondolas[i % Gondolas.Length], 0.08f);
        }
    }
}
