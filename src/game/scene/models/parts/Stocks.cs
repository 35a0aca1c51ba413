namespace Shaftwell.Scene;

/// <summary>
/// What gathers beside a house for one of its upgrades: whoever sees it knows which. With each purchase there is more of it.
/// </summary>
internal static class Stocks
{
    private const int MostSections = 5;
    private const int MostCrates = 12;

    /// <param name="draw">One of those below.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="place">Its middle, seen from the house.</param>
    public static Extra Of(Action<MeshBuilder, Palette, int> draw, Palette palette, Vector2 place) =>
        new(1, turn => SharedMesh.Of(draw, palette.OfRank, turn), new Vector3(place.X, Houses.PlinthHeight, place.Y), isStanding: true)
        {
            Room = Vector3.Zero,
        };

    /// <summary>
    /// For whatever unloads faster. Section by section its mast gets higher, and then the crane on top grows.
    /// </summary>
    public static void DrawCrane(MeshBuilder place, Palette palette, int turn)
    {
        const float height = 0.7f;
        place.Box(1.9f, 0.5f, 1.9f, Paint.DarkSteel, 0.14f);
        var mast = place.At(0, 0.5f, 0);

        for (var section = 0; section < Math.Min(turn, MostSections); section++)
        {
            var ink = section % 2 == 0 ? palette.Warm : Paint.White;
            mast.At(0, section * height, 0).Box(1.1f, height, 1.1f, ink, 0.06f);
        }

        var top = mast.At(0, Math.Min(turn, MostSections) * height, 0, yaw: 180);
        Crane.Draw(top, new MachineCoat(palette.Warm, 1 + Math.Max(0, turn - MostSections)));
    }

    /// <summary>For whatever is loaded faster.</summary>
    public static void DrawCrates(MeshBuilder place, Palette palette, int turn)
    {
        const float size = 1.25f;
        const int inLayer = 4;
        place.Box(2.8f, 0.3f, 2.6f, palette.Cool, 0.08f);

        for (var crate = 0; crate < Math.Min(turn, MostCrates); crate++)
        {
            var layer = crate / inLayer;
            place.At(0, 0.3f + (layer * size), 0, yaw: layer * 8).Corners(0.64f, 0.64f).ElementAt(crate % inLayer)
                .Crate(size);
        }
    }

    /// <summary>For trolleys that carry more: one of them, which is longer and higher each time, on its rails.</summary>
    public static void DrawTrolley(MeshBuilder place, Palette palette, int turn)
    {
        const int mostSizes = 9;
        var growth = Math.Min(turn, mostSizes) - 1;
        var rails = place.At(0, 0, 0, yaw: 75);
        rails.Box(2.6f, 0.3f, 4, Paint.Wood, 0.08f);

        foreach (var rail in rails.At(0, 0.3f, 0).Row(2, 1.6f))
        {
            rail.Box(0.2f, 0.15f, 4, Paint.Steel, 0);
        }

        var tub = rails.At(0, 0.4f, 0, scale: 1 + (0.06f * growth));
        MineCart.Draw(tub, palette);
        var boards = 0.18f * growth;
        tub.At(0, 1.75f, 0).Box(1.95f, 0.1f + boards, 2.75f, Paint.White.Enriched(turn), 0.08f);
        MineCart.DrawOre(tub.At(0, 1.8f + boards, 0), palette);
    }

    /// <summary>
    /// For coins that come by themselves all the time. The exchange sells nothing that is as dear: each purchase lifts a great coin by another one that is
    /// as thick as a storey.
    /// </summary>
    public static void DrawFortune(MeshBuilder place, Palette palette, int turn)
    {
        const float radius = 1.75f, thickness = 0.9f, gap = 0.2f;
        place.Cylinder(2.2f, 0.6f, palette.Noble, segments: 12);
        var top = place.At(0, 0.6f, 0);

        for (var coin = 0; coin < turn; coin++)
        {
            top.Coin(palette, radius, thickness, 16);
            top.At(0, thickness, 0).Cylinder(radius * 0.85f, gap, palette.Noble, segments: 12);
            top = top.At(0, thickness + gap, 0);
        }

        Pinnacles.Coin(top.At(0, 0, 0, scale: 0.62f));
    }

    /// <summary>For coins that come besides: a counting house, since it costs more than most houses do. Each purchase adds a storey with a golden gallery.</summary>
    public static void DrawCountingHouse(MeshBuilder place, Palette palette, int turn)
    {
        const int mostStoreys = 8;
        const float width = 2.9f, galleryHeight = 0.4f, flatness = 0.65f;
        place.Box(3.8f, 0.5f, 3.4f, palette.Cool, 0.14f);
        var house = place.At(0, 0.5f, -0.1f).Stretch(1, flatness, 1);
        var storeys = Math.Min(turn, mostStoreys);
        var roof = house.Floors(storeys, width, Paint.White);

        for (var storey = 1; storey <= storeys; storey++)
        {
            house.At(0, (storey * Works.FloorHeight) - galleryHeight, 0).Box(width + 0.8f, galleryHeight, width + 0.8f, Paint.Gold, 0.1f);
        }

        Pinnacles.Coin(roof.Stretch(1, 1 / flatness, 1).At(0, 0, 0, scale: 0.55f));
    }

    /// <summary>For miners who dig faster.</summary>
    public static void DrawPick(MeshBuilder place, Palette palette, int turn) => DrawMonument(place, palette, Pinnacles.Pick, turn);

    /// <summary>For the luck of getting something twice.</summary>
    public static void DrawStar(MeshBuilder place, Palette palette, int turn) => DrawMonument(place, palette, Pinnacles.Star, turn);

    /// <summary>For whoever gets more treasure out of the same ore.</summary>
    public static void DrawTreasure(MeshBuilder place, Palette palette, int turn) =>
        DrawMonument(place, palette, foot => foot.At(0, 0, 0, scale: 2.4f).Treasure(palette), turn);

    private static void DrawMonument(MeshBuilder place, Palette palette, Action<MeshBuilder> draw, int turn)
    {
        place.Cylinder(1.3f, 0.7f, palette.Noble, segments: 12);
        place.At(0, 0.7f, 0, scale: 0.9f).Pinnacle(draw, turn);
    }
}
