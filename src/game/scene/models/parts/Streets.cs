namespace Shaftwell.Scene;

/// <summary>Lamps, flags and signs, and the people who look at them.</summary>
internal static class Streets
{
    public static void StreetLamp(this MeshBuilder mesh)
    {
        mesh.Cylinder(0.36f, 0.45f, Paint.Charcoal, segments: 8);
        mesh.Cylinder(0.14f, 3.3f, Paint.Charcoal, segments: 6);
        mesh.At(0, 3.2f, 0).Cylinder(0.36f, 0.2f, Paint.Helmet, segments: 8);
        mesh.At(0, 3.8f, 0).Ball(0.56f, Paint.Lamp);
    }

    /// <summary>On a tall mast, for the night shift.</summary>
    public static void Floodlight(this MeshBuilder mesh)
    {
        mesh.Cylinder(0.14f, 6.4f, Paint.Charcoal, segments: 6);
        mesh.At(0, 6.2f, 0.1f, pitch: 25).Lamps(Paint.DarkSteel);
    }

    /// <summary>Two of them in a frame.</summary>
    public static void Lamps(this MeshBuilder head, Ink frame)
    {
        head.Box(1.6f, 1, 0.4f, frame, 0.08f);

        foreach (var lamp in head.At(0, 0.15f, 0.2f).Row(2, 0.72f))
        {
            lamp.Box(0.6f, 0.7f, 0.12f, Paint.Lamp, 0);
        }
    }

    public static void Flag(this MeshBuilder mesh, Ink ink, float height)
    {
        mesh.Cylinder(0.09f, height, Paint.White, segments: 6);
        mesh.At(0, height, 0).Ball(0.17f, Paint.Gold, 6, 4);
        mesh.At(0, height - 0.8f, 0).Attach(() => new Pennant(ink));
    }

    /// <summary>Hangs down from its place, with a coin on it.</summary>
    public static void Banner(this MeshBuilder mesh, Ink ink)
    {
        Vector2[] cloth = [new(-0.7f, 0), new(0.7f, 0), new(0.7f, -2.6f), new(0, -3.2f), new(-0.7f, -2.6f)];
        mesh.Plate(cloth, 0.14f, ink, Paint.Gold, 0.06f);
        mesh.At(0, -1.3f, 0.12f, pitch: 90).Coin(Palette.Gold, 0.45f, 0.12f);
    }

    /// <summary>The face of a clock that looks up.</summary>
    public static void Clock(this MeshBuilder mesh)
    {
        mesh.Cylinder(1.45f, 0.2f, Paint.Gold, segments: 18);
        mesh.At(0, 0.15f, 0).Cylinder(1.2f, 0.1f, Paint.White, rim: 0, segments: 18);
        mesh.At(0, 0.24f, -0.4f).Box(0.2f, 0.06f, 1, Paint.Charcoal, 0);
        mesh.At(0.3f, 0.24f, 0).Box(0.8f, 0.06f, 0.2f, Paint.Charcoal, 0);
    }

    public static void Signpost(this MeshBuilder mesh, Ink ink)
    {
        Vector2[] arrow = [new(-0.9f, 1.3f), new(0.7f, 1.3f), new(1.25f, 1.75f), new(0.7f, 2.2f), new(-0.9f, 2.2f)];
        mesh.Box(0.2f, 2.2f, 0.2f, Paint.DarkWood, 0);
        mesh.At(0, 0, 0.12f).Plate(arrow, 0.2f, ink, Paint.White, 0.06f);
    }

    public static void TrafficCone(this MeshBuilder mesh, Ink ink)
    {
        mesh.Box(0.6f, 0.1f, 0.6f, ink, 0);
        mesh.Lathe(
            [(0.24f, 0.1f), (0.18f, 0.36f), (0.12f, 0.6f), (0.06f, 0.87f), (0, 0.87f)],
            band => band == 1 ? Paint.White : ink,
            segments: 7);
    }

    /// <summary>Somebody who works here, looking along +z.</summary>
    public static void Worker(this MeshBuilder mesh, Ink shirt) => mesh.Attach(() => new Worker(shirt));

    /// <summary>A board on two posts that shows a bar of what is made here.</summary>
    public static void WorksSign(this MeshBuilder mesh, Palette palette, Ink ink)
    {
        foreach (var post in mesh.Row(2, 2.2f))
        {
            post.Box(0.22f, 1.3f, 0.22f, Paint.White, 0);
        }

        mesh.At(0, 2.2f, 0).Plate(Outlines.Round(3.6f, 2.1f, 0.4f), 0.3f, ink, Paint.White);
        mesh.At(0, 1.75f, 0.3f, yaw: 90).Bar(palette, 0.42f, 0.9f, 1.95f);
    }
}
