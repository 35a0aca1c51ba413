namespace Shaftwell.Scene;

/// <summary>What gathers beside the furnace: only one thing, for that has many of its own.</summary>
public static class RefineryRiches
{
    /// <summary>How many bars of gold can lie there.</summary>
    public const int MostBars = 24;

    private const int BarsInLayer = 3;

    public static readonly Action<MeshBuilder, Palette, int>[] Pieces = [DrawBars];

    /// <summary>Each purchase lays another one on the pile, so large that the player can count them. Layers lie crosswise.</summary>
    private static void DrawBars(MeshBuilder mesh, Palette palette, int bars)
    {
        const float width = 1.15f, height = 0.9f;
        mesh.Box(3.7f, 0.5f, 3.7f, palette.Cool, 0.1f);
        var pile = mesh.At(0, 0.5f, 0);

        for (var i = 0; i < bars; i++)
        {
            var layer = i / BarsInLayer;
            pile.At(0, layer * height, 0, yaw: layer * 90).At((1 - (i % BarsInLayer)) * width, 0, 0).Bar(palette, width, height, 3.4f);
        }
    }
}
