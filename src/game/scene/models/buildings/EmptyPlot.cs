namespace Shaftwell.Scene;

/// <summary>String between four stakes: here something will be built.</summary>
public sealed class EmptyPlot(float width, float depth) : Structure("EmptyPlot", SharedMesh.Of(Draw, width, depth))
{
    private static void Draw(MeshBuilder mesh, float width, float depth)
    {
        var (x, z) = (width / 2, depth / 2);

        foreach (var corner in mesh.Corners(x, z))
        {
            corner.Box(0.26f, 1.2f, 0.26f, Paint.White, 0);
            corner.At(0, 0.9f, 0).Box(0.3f, 0.34f, 0.3f, Palette.Gold.Warm, 0);
        }

        foreach (var side in mesh.At(0, 0.8f, 0).BothSides())
        {
            side.At(x, 0, 0).Box(0.1f, 0.1f, depth, Paint.White, 0);
        }

        foreach (var side in mesh.At(0, 0.8f, 0, yaw: 90).BothSides())
        {
            side.At(z, 0, 0).Box(0.1f, 0.1f, width, Paint.White, 0);
        }
    }
}
