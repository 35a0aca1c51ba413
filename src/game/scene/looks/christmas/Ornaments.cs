using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What people hang up and put on at Christmas.</summary>
internal static class Ornaments
{
    public static readonly Ink Snow = 0xF6F9FF;

    private const float LampSpacing = 0.95f;
    private static readonly Ink Fir = 0x2F9A5A;

    private static readonly Ink[] Lamps = [Glow(0xFF5A4E), Glow(0xFFD27A), Glow(0x58E08A), Glow(0x6CC8FF), Glow(0xFF8AC4)];

    /// <summary>Round, with a red bow. It hangs on whatever looks along +z.</summary>
    public static void Wreath(this MeshBuilder mesh)
    {
        Vector3[] ring = [.. Enumerable.Range(0, 10).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            return new Vector3(cos, sin, 0) * 0.5f;
        })];
        mesh.Tube(ring, 0.19f, Fir, 6, closed: true);
        mesh.At(0, -0.48f, 0.14f).Box(0.5f, 0.24f, 0.16f, Paint.Red, 0.05f);

        for (var i = 1; i < ring.Length; i += 2)
        {
            mesh.At(ring[i] + new Vector3(0, 0, 0.2f)).Ball(0.1f, i % 4 == 1 ? Paint.Red : Paint.Gold, 5, 3);
        }
    }

    /// <summary>Red, with white fur, and it nods to one side.</summary>
    public static void Hat(this MeshBuilder mesh)
    {
        mesh = mesh.At(0, 0, 0, scale: 0.86f);
        mesh.Lathe([(0.7f, 0), (0.84f, 0.12f), (0.84f, 0.26f), (0.66f, 0.38f)], Snow, 10, 70);
        mesh.Tube([new(0, 0.3f, 0), new(0, 0.62f, 0)], 0.66f, Paint.Red, 10);
        mesh.At(0, 0.55f, 0).Lathe([(0.66f, 0), (0.52f, 0.42f), (0.3f, 0.8f), (0, 0.95f)], Paint.Red, 10, 70);
        mesh.Tube([new(0, 1.3f, 0), new(0.4f, 1.45f, 0.1f), new(0.72f, 1.15f, 0.15f)], 0.2f, Paint.Red, 6);
        mesh.At(0.78f, 1, 0.16f).Ball(0.27f, Snow, 8, 5);
    }

    /// <summary>Lamps along the edges of roofs, where the player sees them: on the front and the right side.</summary>
    public static void HangLamps(this MeshBuilder mesh, IEnumerable<Eave> eaves)
    {
        const float lowest = 2;
        const float shortest = 3;
        var seen = eaves
            .Where(eave => eave.From.Y > lowest && MathF.Max(eave.Outwards.X, eave.Outwards.Z) > 0.35f)
            .ToList();

        if (seen.Sum(eave => eave.Length) < shortest)
        {
            return;
        }

        var (distance, number) = (0f, 0);

        foreach (var eave in seen)
        {
            for (; distance < eave.Length; distance += LampSpacing)
            {
                var place = Vector3.Lerp(eave.From, eave.To, distance / eave.Length);
                mesh.At(place + (eave.Outwards * 0.2f) - (Vector3.UnitY * 0.12f)).Lamp(number++);
            }

            distance -= eave.Length;
        }
    }

    /// <summary>Lamps on a wire between two points, with a little slack.</summary>
    public static void LampString(this MeshBuilder mesh, Vector3 from, Vector3 to)
    {
        const float slack = 0.9f;
        var wire = new Vector3[(int)((to - from).Length() / LampSpacing) + 1];

        for (var i = 0; i < wire.Length; i++)
        {
            var share = i / (wire.Length - 1f);
            wire[i] = Vector3.Lerp(from, to, share) - (Vector3.UnitY * 4 * slack * share * (1 - share));
            mesh.At(wire[i] - (Vector3.UnitY * 0.2f)).Lamp(i);
        }

        mesh.Tube(wire, 0.05f, Paint.Charcoal, 4);
    }

    /// <summary>A fir in three tiers with snow on them, lamps all around and a star on top.</summary>
    public static void ChristmasTree(this MeshBuilder mesh)
    {
        const int lamps = 40;
        (float Foot, float Top, float Height, float Rise)[] tiers =
            [(2.72f, 1.62f, 1.7f, 1.5f), (2.08f, 1.13f, 4, 1.3f), (1.36f, 0.26f, 5.95f, 1.7f)];
        mesh.Cylinder(0.5f, 1.2f, Paint.DarkWood, segments: 7);
        mesh.Lathe(
            [
                (0.5f, 1), (2.9f, 1.15f), (2.75f, 1.55f), (1.5f, 3.4f), (2.25f, 3.5f), (2.1f, 3.85f), (1.05f, 5.4f),
                (1.55f, 5.5f), (1.4f, 5.8f), (0, 8.2f),
            ],
            band => (band % 3) switch { 1 => Snow, 2 => Fir.Shade(1.08f), _ => Fir.Shade(0.8f) },
            12,
            50);

        for (var i = 0; i < lamps; i++)
        {
            var winding = i * tiers.Length / (float)lamps;
            var (foot, top, height, rise) = tiers[(int)winding];
            var (sin, cos) = MathF.SinCos(i * 1.02f);
            var radius = float.Lerp(foot, top, winding % 1);
            mesh.At(cos * radius, height + (rise * (winding % 1)), sin * radius, scale: 1.15f).Lamp(i);
        }

        mesh.At(0, 8.7f, 0, pitch: -20).Plate(Outlines.Star(1.05f, 0.46f), 0.35f, new Ink(0xFFD23C, Surface.Glow, 0.95f));
    }

    public static void Gift(this MeshBuilder mesh, Ink paper, Ink ribbon)
    {
        mesh.Box(1, 0.85f, 1, paper, 0.08f);
        mesh.Box(1.04f, 0.88f, 0.22f, ribbon, 0);
        mesh.Box(0.22f, 0.88f, 1.04f, ribbon, 0);

        foreach (var loop in mesh.At(0, 0.95f, 0).Row(2, 0.4f))
        {
            loop.Lump(0.22f, 0.15f, 0.16f, ribbon, 0, 0.2f);
        }
    }

    private static void Lamp(this MeshBuilder mesh, int number) =>
        mesh.Lathe([(0, -0.23f), (0.2f, 0), (0, 0.21f)], Lamps[number % Lamps.Length], 6, 80);

    private static Ink Glow(int rgb) => new(rgb, Surface.Glow, 0.62f);
}
