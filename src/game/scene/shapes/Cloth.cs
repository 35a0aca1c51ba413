namespace Shaftwell.Scene;

/// <summary>What is sewn together of coloured and white panels.</summary>
internal static class Cloth
{
    private const int Panels = 12;

    /// <param name="mesh">Its middle.</param>
    /// <param name="ink">Of every other panel.</param>
    /// <param name="profile">Radius and height of each seam, bottom first.</param>
    public static void StripedCloth(this MeshBuilder mesh, Ink ink, params ReadOnlySpan<(float Radius, float Height)> profile)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI / Panels);

        foreach (var (i, panel) in mesh.Ring(Panels, 0).Index())
        {
            var grid = new Vector3[2, profile.Length];

            for (var seam = 0; seam < profile.Length; seam++)
            {
                var (radius, height) = profile[seam];
                grid[0, seam] = new Vector3(radius * sin, height, radius * cos);
                grid[1, seam] = new Vector3(-radius * sin, height, radius * cos);
            }

            panel.Loft(grid, false, i % 2 == 0 ? ink : Paint.White);
        }
    }
}
