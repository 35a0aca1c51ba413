namespace Shaftwell.Scene;

/// <summary>What the beds of all vehicles are built of.</summary>
internal static class BedShapes
{
    private const float Thickness = 0.2f;

    /// <summary>How far the boards lean outwards, for each unit of height.</summary>
    private const float Lean = 0.12f;

    private const float Edge = 0.07f;

    /// <summary>Four boards around a bed.</summary>
    /// <param name="mesh">In the middle of its floor.</param>
    /// <param name="width">From side to side, at the floor.</param>
    /// <param name="length">From front to back, there too.</param>
    /// <param name="low">Where they begin.</param>
    /// <param name="high">Where they end.</param>
    /// <param name="ink">Their colour.</param>
    /// <param name="reach">How far they stand out over the others.</param>
    public static void Boards(this MeshBuilder mesh, float width, float length, float low, float high, Ink ink, float reach = 0)
    {
        var grid = new Vector3[4, 6];

        for (var corner = 0; corner < 4; corner++)
        {
            var (right, ahead) = (corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
            grid[corner, 0] = Point(reach, low);
            grid[corner, 1] = Point(reach, high - Edge);
            grid[corner, 2] = Point(reach - Edge, high);
            grid[corner, 3] = Point(Edge - Thickness - reach, high);
            grid[corner, 4] = Point(-Thickness - reach, high - Edge);
            grid[corner, 5] = Point(-Thickness - reach, low);

            Vector3 Point(float distance, float height) => new(
                right * ((width / 2) + distance + (Lean * height)), height, ahead * ((length / 2) + distance + (Lean * height)));
        }

        mesh.Loft(grid, true, ink);
    }
}
