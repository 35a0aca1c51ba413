namespace Shaftwell.Scene;

/// <summary>What gathers beside a refinery: only one thing, for the house itself grows, too.</summary>
public static class RefineryRiches
{
    /// <summary>How many bars of gold can lie there.</summary>
    public const int MostBars = 24;

    private const int BarsInLayer = 3;

    public static readonly Action<MeshBuilder, Palette, int>[] Pieces = [DrawGem];

    public static readonly Action<MeshBuilder, Palette, int>[] GoldPieces = [DrawBars];

    private static readonly Rings Boxes = new(Most: 4, Height: 1.2f);

    /// <summary>It would roll away without its boxes.</summary>
    private static void DrawGem(MeshBuilder mesh, Palette palette, int purchases) => Boxes
        .Pile(DrawFoot(mesh, palette), purchases, palette.Noble, static (box, ink) => box.Box(2.7f, Boxes.Height, 2.7f, ink, 0.12f))
        .At(0, 0, 0, scale: 2.2f).Treasure(palette);

    /// <summary>Each purchase lays another one on the pile, so large that the player can count them. Layers lie crosswise.</summary>
    private static void DrawBars(MeshBuilder mesh, Palette palette, int bars)
    {
        const float width = 1.15f, height = 0.9f;
        var pile = DrawFoot(mesh, palette);

        for (var i = 0; i < bars; i++)
        {
            var layer = i / BarsInLayer;
            pile.At(0, layer * height, 0, yaw: layer * 90).At((1 - (i % BarsInLayer)) * width, 0, 0).Bar(palette, width, height, 3.4f);
        }
    }

    private static MeshBuilder DrawFoot(MeshBuilder mesh, Palette palette)
    {
        mesh.Box(3.7f, 0.5f, 3.7f, palette.Cool, 0.1f);
        return mesh.At(0, 0.5f, 0);
    }
}
