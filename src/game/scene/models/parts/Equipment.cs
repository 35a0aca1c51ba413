using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>What the player can add to any machine. It is large, since he sees it from afar.</summary>
internal static class Equipment
{
    /// <summary>With so many tiers a golden flag is as large as it can be. Some houses have three times as many.</summary>
    private const int LargestFlag = 8;

    public static void Equip(this SceneObject machine, params IEnumerable<Extra> extras)
    {
        foreach (var extra in extras)
        {
            machine.Add(extra);
        }
    }

    /// <summary>Whoever sees one of them knows which upgrade was bought.</summary>
    /// <param name="machine">What wears them.</param>
    /// <param name="upgrade">What brings them, and nothing else does.</param>
    /// <param name="extras">The parts.</param>
    public static void EquipFor(this SceneObject machine, UpgradeTypes upgrade, params IEnumerable<Extra> extras) =>
        machine.Equip(extras.Select(extra =>
        {
            extra.Upgrade = upgrade;
            return extra;
        }));

    /// <summary>A golden flag, which is higher and larger with each tier of an upgrade that is complete.</summary>
    /// <param name="foot">Where its pole stands.</param>
    /// <param name="height">From there to its cloth.</param>
    public static Extra GoldFlag(Vector3 foot, float height) =>
        new(1, tiers => SharedMesh.Of(DrawGoldFlag, (height, tiers)), foot) { IsPrize = true, MostStoreys = LargestFlag };

    /// <summary>A large piece in the colour of its machine, which another one replaces with each turn.</summary>
    /// <param name="order">Which of the machine's parts it is, from 1.</param>
    /// <param name="ink">Finds that colour, which changes with the machine's tier.</param>
    /// <param name="draw">A static function.</param>
    /// <param name="place">Its joint.</param>
    /// <param name="size">How large it is; 1 suits the excavator.</param>
    /// <param name="room">1 if later ones may be much larger, 0 if they have to stay as they are drawn.</param>
    public static Extra Piece(
        int order, Func<Ink> ink, Action<MeshBuilder, MachineCoat> draw, Vector3 place = default, float size = 1, float room = 1) =>
        new(order, turn => SharedMesh.Of(DrawPiece, (draw, size, new MachineCoat(ink(), turn))), place)
        {
            IsReplaced = true, Room = new Vector3(room),
        };

    /// <summary>Two chimneys of a stronger engine.</summary>
    public static Extra Chimneys(int order, Func<Ink> ink, Vector3 place, float size = 1) => Piece(order, ink, DrawChimneys, place, size);

    /// <summary>A higher cab, from which one sees more, and a beam of light on it.</summary>
    public static Extra Lookout(int order, Func<Ink> ink, Vector3 place, float size = 1) => Piece(order, ink, DrawLookout, place, size);

    /// <summary>Slabs across the tail, which hold a stronger arm in balance, and a winch on them.</summary>
    public static Extra Ballast(int order, Func<Ink> ink, Vector3 place, float size = 1) => Piece(order, ink, DrawBallast, place, size);

    /// <summary>What a store gets for each extension: a post with something on top, as towers have it.</summary>
    /// <param name="order">Which of the store's parts it is, from 1.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="foot">Of the post.</param>
    /// <param name="height">Of the post; 0 for none.</param>
    public static Extra Post(int order, Palette palette, Vector3 foot, float height) =>
        new(order, Extra.Storeys(DrawPost, () => (palette.OfRank, height)), foot) { IsReplaced = true, Room = Vector3.Zero };

    /// <param name="mesh">On the roof of a cab.</param>
    /// <param name="coat">How high it is.</param>
    private static void DrawLookout(MeshBuilder mesh, MachineCoat coat)
    {
        const float height = 1.2f;
        mesh.Box(2.3f, 0.35f, 2.6f, coat.Ink, 0.12f);

        for (var i = 0; i < coat.Storeys; i++)
        {
            var cab = mesh.At(0, 0.3f + (i * height), 0);
            cab.Box(1.8f, height - 0.3f, 2.1f, Paint.Glass, 0);
            cab.At(0, height - 0.35f, 0).Box(2.3f, 0.4f, 2.6f, coat.Ink, 0.12f);
        }

        var roof = mesh.At(0, 0.3f + (coat.Storeys * height), 0);
        roof.Box(1.7f, 0.16f, 1.9f, coat.Trim, 0.06f);

        if (coat.IsCrowned)
        {
            roof.At(0, 0, 1.1f).Box(2.6f, 0.75f, 0.5f, coat.Trim, 0.1f);
            roof.At(0, 0.14f, 1.36f).Box(2.3f, 0.47f, 0.1f, Paint.Lamp, 0);
        }
    }

    private static void DrawPost(MeshBuilder mesh, (Palette Palette, float Height) key, int turn)
    {
        mesh.Cylinder(0.3f, key.Height, Paint.White, segments: 8);
        mesh.At(0, key.Height, 0, scale: 0.5f).Pinnacle(Pinnacles.Star, turn);
    }

    private static void DrawGoldFlag(MeshBuilder mesh, (float Height, int Tiers) key)
    {
        var size = 1.8f + (key.Tiers * 0.15f);
        var height = key.Height + (key.Tiers * 0.4f);
        mesh.Cylinder(0.16f, height + size, Paint.White, segments: 6);
        mesh.At(0, height + size, 0).Ball(0.4f, Paint.Gold, 6, 4);
        mesh.At(0, height + (size / 2), 0, scale: size).Attach(static () => new Pennant(Paint.Gold));
    }

    private static void DrawPiece(MeshBuilder mesh, (Action<MeshBuilder, MachineCoat> Draw, float Size, MachineCoat Coat) key) =>
        key.Draw(mesh.At(0, 0, 0, scale: key.Size), key.Coat);

    private static void DrawChimneys(MeshBuilder mesh, MachineCoat coat)
    {
        var (radius, height) = (0.4f + (0.06f * coat.Storeys), 1.7f + (0.8f * coat.Storeys));

        foreach (var pipe in mesh.Row(2, 1.25f))
        {
            pipe.Cylinder(radius, height - 0.3f, coat.Ink, rim: 0, segments: 10);

            // Every other time they end in a funnel.
            var mouth = radius * (coat.IsCrowned ? 1.55f : 1.2f);
            pipe.At(0, height - 0.6f, 0).Lathe(
                [(coat.IsCrowned ? radius : mouth, 0), (mouth, 0.6f), (mouth * 0.75f, 0.6f), (0, 0.5f)],
                band => band < 2 ? coat.Trim : Paint.Charcoal,
                segments: 10);
        }
    }

    private static void DrawBallast(MeshBuilder mesh, MachineCoat coat)
    {
        const float height = 0.95f;

        for (var i = 0; i <= coat.Storeys; i++)
        {
            mesh.At(0, (i * height) - 0.7f, 0).Box(4.2f, height, 1.7f, coat.Ink, 0.2f);
            mesh.At(0, (i * height) - 0.4f, 0).Box(4.26f, 0.3f, 1.76f, coat.Trim, 0);
        }

        if (coat.IsCrowned)
        {
            mesh.At(0, ((coat.Storeys + 1) * height) - 0.1f, 0).Reel(0.85f, 3, coat.Trim);
        }
    }
}
