using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>String between four stakes: here something will be built.</summary>
public sealed class EmptyPlot : Building
{
    public EmptyPlot(float width, float depth)
        : base("EmptyPlot", SharedMesh.Of(Draw, (width, depth)))
    {
    }

    private static void Draw(MeshBuilder mesh, (float Width, float Depth) plot)
    {
        foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            mesh.At(0, 0.8f, side * plot.Depth).Box(plot.Width, 0.1f, 0.1f, Paint.White, 0);
            mesh.At(side * plot.Width, 0.8f, 0).Box(0.1f, 0.1f, plot.Depth, Paint.White, 0);

            foreach (var end in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            {
                var stake = mesh.At(side * plot.Width, 0, end * plot.Depth);
                stake.Box(0.26f, 1.2f, 0.26f, Paint.White, 0);
                stake.At(0, 0.9f, 0).Box(0.3f, 0.34f, 0.3f, Palette.Gold.Warm, 0);
            }
        }
    }
}
