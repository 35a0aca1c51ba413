using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>What the player can add to any machine. It is large, since he sees it from afar.</summary>
internal static class Equipment
{
    /// <summary>Of two upgrades.</summary>
    private const int MostTiers = 2 * Building.Tiers;

    private const int MostStoreys = 3;

    public static void Equip(this SceneObject machine, params IEnumerable<Extra> extras)
    {
        foreach (var extra in extras)
        {
            machine.Add(extra);
        }
    }

    /// <summary>A golden flag, which is higher and larger with each tier of an upgrade that is complete.</summary>
    /// <param name="foot">Where its pole stands.</param>
    /// <param name="height">From there to its cloth.</param>
    public static Extra GoldFlag(Vector3 foot, float height) =>
        new(1, MostTiers, tiers => SharedMesh.Of(DrawGoldFlag, (height, tiers)), foot) { IsPrize = true };

    /// <summary>Two striped chimneys, for a second engine. They get longer and longer.</summary>
    public static Extra Chimneys(int order, Palette palette, Vector3 place, float size = 1) =>
        new(order, MostStoreys, Extra.Storeys(DrawChimneys, () => (palette.OfRank.Warm, size)), place);

    /// <summary>A row of lamps on a roof over the cab, and others above it.</summary>
    public static Extra Lamps(int order, Palette palette, Vector3 place, float size = 1) =>
        new(order, MostStoreys, Extra.Storeys(DrawLamps, () => (palette.OfRank.Noble, size)), place);

    /// <summary>Drums across the tail, which hold a stronger arm in balance.</summary>
    public static Extra Ballast(int order, Palette palette, Vector3 place, float size = 1) =>
        new(order, MostStoreys, Extra.Storeys(DrawBallast, () => (palette.OfRank.Cool, size)), place);

    /// <summary>What a store gets for each extension: a post with something on top, as towers have it.</summary>
    /// <param name="order">Which of the store's parts it is, from 1.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="foot">Of the post.</param>
    /// <param name="height">Of the post; 0 for none.</param>
    public static Extra Post(int order, Palette palette, Vector3 foot, float height) =>
        new(order, int.MaxValue, Extra.Storeys(DrawPost, () => (palette.OfRank, height)), foot) { IsReplaced = true, Room = Vector3.Zero };

    private static void DrawPost(MeshBuilder mesh, (Palette Palette, float Height) key, int turn)
    {
        mesh.Cylinder(0.3f, key.Height, Paint.White, segments: 8);
        mesh.At(0, key.Height, 0, scale: 0.5f).Pinnacle(key.Palette, turn);
    }

    private static void DrawGoldFlag(MeshBuilder mesh, (float Height, int Tiers) key)
    {
        var size = 1.8f + (key.Tiers * 0.15f);
        var height = key.Height + (key.Tiers * 0.4f);
        mesh.Cylinder(0.16f, height + size, Paint.White, segments: 6);
        mesh.At(0, height + size, 0).Ball(0.4f, Paint.Gold, 6, 4);
        mesh.At(0, height + (size / 2), 0, scale: size).Attach(static () => new Pennant(Paint.Gold));
    }

    private static void DrawChimneys(MeshBuilder mesh, (Ink Ink, float Size) key, int storeys)
    {
        foreach (var place in mesh.At(0, 0, 0, scale: key.Size).Row(2, 1.1f))
        {
            place.Stack(1.3f + (storeys * 1.3f), key.Ink, Paint.White, 0.36f);
        }
    }

    private static void DrawLamps(MeshBuilder mesh, (Ink Ink, float Size) key, int rows)
    {
        const float height = 0.62f;
        var roof = mesh.At(0, 0, 0, scale: key.Size);

        for (var i = 0; i < rows; i++)
        {
            // Each row stands behind the one below, as on a stand.
            var back = i * 0.6f;
            roof.At(0, i * height, -0.9f - (back / 2)).Box(3, height, 2.8f - back, key.Ink, 0.14f);

            foreach (var lamp in roof.At(0, 0.1f + (i * height), 0.4f - back, pitch: -30).Row(3, 1.05f))
            {
                lamp.Box(0.86f, 0.8f, 0.5f, Paint.Charcoal, 0.1f);
                lamp.At(0, 0.12f, 0.25f).Box(0.66f, 0.56f, 0.12f, Paint.Lamp, 0);
            }
        }
    }

    private static void DrawBallast(MeshBuilder mesh, (Ink Ink, float Size) key, int drums)
    {
        for (var i = 0; i < drums; i++)
        {
            var drum = mesh.At(0, 0, 0, scale: key.Size).At(-2.1f, i * 1.7f, 0, roll: -90);
            drum.Cylinder(0.95f, 4.2f, key.Ink, rim: 0.2f, segments: 12, hasBase: true);

            foreach (var y in (ReadOnlySpan<float>)[0.7f, 3])
            {
                drum.At(0, y, 0).Cylinder(1.02f, 0.5f, Paint.White, rim: 0.05f, segments: 12, hasBase: true);
            }
        }
    }
}
