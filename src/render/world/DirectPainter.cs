using Render.Card;

namespace Render.World;

/// <summary>Draws everything anew each frame, with smooth edges: what a graphics card does best.</summary>
internal sealed class DirectPainter(
    StandingWorld world, Daylight light, FrameBlock block, ShapeShelf shapes, MapShelf maps) : WorldPainter
{
    private const int Samples = 4;

    private readonly Shader paint = WorldShader.Make("world", "world");
    private readonly MaterialPainter materials = new(shapes, maps);
    private Target? smooth;

    public override bool IsComplete => light.IsReady;

    public override void Renew(in View view, int height, bool wait, bool isHidden)
    {
        var budget = int.MaxValue;
        light.Refresh(wait);

        while (light.HasOldShadows)
        {
            light.DrawShadows(block, ref budget);
        }

        // Nothing is kept that could be out of date.
        light.Renewed.Clear();
    }

    public override void Draw(in View view, Movers movers, int width, int height, Target? target)
    {
        if (smooth?.Width != width || smooth.Height != height)
        {
            smooth?.Dispose();
            smooth = new Target(width, height, Samples);
        }

        smooth.Use();
        Rules.Solid();
        Rules.Clear(Sea);
        paint.Use();
        Shape.PlaceAtOrigin();

        foreach (var cell in world.Cells)
        {
            if (cell.Shape is { } shape && view.Sees(cell.Box))
            {
                shape.Draw(0, shape.TriangleCount);
            }
        }

        movers.Draw();

        foreach (var model in world.Special)
        {
            if (view.Sees(model.Box))
            {
                materials.Draw(model.Model);
            }
        }

        smooth.CopyTo(target);
        Target.UseWindow(width, height);
    }

    public override void Dispose()
    {
        paint.Dispose();
        materials.Dispose();
        smooth?.Dispose();
    }
}
