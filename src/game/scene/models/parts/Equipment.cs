using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>What the player can add to any machine. It keeps to its outline, so that one sees from afar which machine that is.</summary>
internal static class Equipment
{
    /// <summary>With so many tiers a golden prize is as large as it can be. Some houses have three times as many.</summary>
    private const int MostPrizes = 8;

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

    /// <summary>
    /// A small golden flag for places without a cab, which is a little higher with each tier of an upgrade that is complete. One is enough: many
    /// of them would hide what they are for.
    /// </summary>
    /// <param name="foot">Where its pole stands.</param>
    /// <param name="height">From there to its cloth.</param>
    public static Extra GoldFlag(Vector3 foot, float height) =>
        new(1, tiers => SharedMesh.Of(DrawGoldFlag, height, tiers), foot) { IsPrize = true, MostStoreys = MostPrizes };

    /// <summary>A golden edge below the roof of a cab, for complete tiers. It leaves the outline of its machine alone, and the number on its roof free.</summary>
    /// <param name="place">In the middle of the roof.</param>
    /// <param name="size">From side to side, and from front to back.</param>
    public static Extra Crown(Vector3 place, Vector2 size) =>
        new(1, tiers => SharedMesh.Of(DrawCrown, size, tiers), place) { Room = Vector3.Zero, IsPrize = true, Unfolds = true, MostStoreys = MostPrizes };

    /// <summary>A piece in the colour of its machine, which another one replaces with each turn.</summary>
    /// <param name="order">Which of the machine's parts it is, from 1.</param>
    /// <param name="ink">Finds that colour, which changes with the machine's tier.</param>
    /// <param name="draw">A static function.</param>
    /// <param name="place">Its joint.</param>
    /// <param name="size">How large it is; 1 suits the excavator.</param>
    /// <param name="room">1 if later ones may be much larger, 0 if they have to stay as they are drawn.</param>
    public static Extra Piece(
        int order, Func<Ink> ink, Action<MeshBuilder, MachineCoat> draw, Vector3 place = default, float size = 1, float room = 0.3f) =>
        new(order, turn => SharedMesh.Of(DrawPiece, draw, size, new MachineCoat(ink(), turn)), place)
        {
            IsReplaced = true, Room = new Vector3(room),
        };

    /// <summary>Two chimneys of a stronger engine.</summary>
    public static Extra Chimneys(int order, Func<Ink> ink, Vector3 place, float size = 1) => Piece(order, ink, DrawChimneys, place, size);

    /// <summary>A block across the tail, which holds a stronger arm in balance.</summary>
    public static Extra Ballast(int order, Func<Ink> ink, Vector3 place, float size = 1) => Piece(order, ink, DrawBallast, place, size);

    /// <summary>Around a round store: one more for each extension, from its foot up. When there is no room for another, they become richer.</summary>
    /// <param name="order">Which of the store's parts they are, from 1.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="foot">The middle of the first one.</param>
    /// <param name="radius">Of what they hold together.</param>
    /// <param name="distance">From one to the next.</param>
    public static Extra Hoops(int order, Palette palette, Vector3 foot, float radius, float distance) =>
        new(order, turn => SharedMesh.Of(DrawHoops, palette.OfRank, (radius, distance), turn), foot) { Room = Vector3.Zero };

    private static void DrawHoops(MeshBuilder mesh, Palette palette, (float Radius, float Distance) size, int turn)
    {
        const int most = 3;
        const float height = 0.3f;

        for (var hoop = 0; hoop < Math.Min(turn, most); hoop++)
        {
            mesh.At(0, hoop * size.Distance, 0).Lathe(
                [(size.Radius + 0.2f, 0), (size.Radius + 0.2f, height), (size.Radius - 0.05f, height), (size.Radius - 0.05f, 0)],
                palette.Warm.Enriched(turn - most, hoop),
                14);
        }
    }

    private static void DrawGoldFlag(MeshBuilder mesh, float firstHeight, int tiers)
    {
        const float size = 0.85f;
        var height = firstHeight + (tiers * 0.2f);
        mesh.Cylinder(0.1f, height + size, Paint.White, segments: 6);
        mesh.At(0, height + size, 0).Ball(0.22f, Paint.Gold, 6, 4);
        mesh.At(0, height + (size / 2), 0, scale: size).Attach(static () => new Pennant(Paint.Gold));
    }

    private static void DrawPiece(MeshBuilder mesh, Action<MeshBuilder, MachineCoat> draw, float size, MachineCoat coat) =>
        draw(mesh.At(0, 0, 0, scale: size), coat);

    private static void DrawChimneys(MeshBuilder mesh, MachineCoat coat)
    {
        var (radius, height) = (0.3f + (0.04f * coat.Storeys), 1.5f + (0.5f * coat.Storeys));

        foreach (var pipe in mesh.Row(2, 1.05f))
        {
            pipe.Cylinder(radius, height - 0.3f, coat.Ink, rim: 0, segments: 10);

            // They end in a funnel.
            var mouth = radius * 1.55f;
            pipe.At(0, height - 0.6f, 0).Lathe(
                [(radius, 0), (mouth, 0.6f), (mouth * 0.75f, 0.6f), (0, 0.5f)],
                band => band < 2 ? coat.Trim : Paint.Charcoal,
                segments: 10);
        }
    }

    private static void DrawBallast(MeshBuilder mesh, MachineCoat coat)
    {
        const float foot = -0.6f;
        var height = 1.1f + (0.35f * coat.Storeys);
        mesh.At(0, foot, 0).Box(3.9f, height, 1.4f, coat.Ink, 0.3f);
        mesh.At(0, foot + (height / 2) - 0.1f, 0).Box(3.96f, 0.24f, 1.46f, coat.Trim, 0);
        mesh.At(0, foot + height - 0.1f, 0).Box(2.4f, 0.5f, 1, coat.Trim, 0.14f);
    }

    /// <summary>It juts out, farther with each tier.</summary>
    private static void DrawCrown(MeshBuilder mesh, Vector2 size, int tiers)
    {
        var brim = 0.74f + (0.06f * tiers);
        mesh.At(0, -0.56f, 0).Box(size.X + brim, 0.24f, size.Y + brim, Paint.Gold, 0.08f);
    }
}
