using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Draws everything anew each frame, with smooth edges: what a graphics card does best.</summary>
internal sealed class DirectPainter(
    Screen screen, StandingWorld world, Daylight light, ShapeShelf shapes) : WorldPainter
{
    /// <summary>
    /// What each quality takes: samples for smooth edges, and pixels of the picture in a row for each of the window.
    /// </summary>
    private static readonly (int Samples, float Sharpness)[] Qualities = [(0, 0.7f), (0, 1), (2, 1), (4, 1)];

    private readonly Shader paint = WorldShader.Make("world", "world");
    private readonly MaterialPainter materials = new(shapes);
    private Target? smooth;
    private (int Width, int Height, int Quality) drawnFor;

    public override bool IsComplete => light.IsReady;

    public override void Renew(in View view, bool wait, bool isHidden)
    {
        light.Refresh(wait);

        while (light.HasOldShadows)
        {
            light.DrawShadows(Budget.Endless);
        }

        // Nothing is kept that could be out of date.
        world.Repainted.Clear();
        world.Left.Clear();
        light.Renewed.Clear();
    }

    public override void Draw(in View view, Movers movers, Target? target)
    {
        var (width, height) = (screen.Width, screen.Height);

        if (drawnFor != (width, height, screen.Quality) || smooth == null)
        {
            drawnFor = (width, height, screen.Quality);
            var (samples, sharpness) = Qualities[screen.Quality];
            smooth?.Dispose();
            smooth = new Target((int)(width * sharpness), (int)(height * sharpness), samples);
        }

        smooth.Use();
        Rules.Solid();
        Rules.Clear(Sea);
        paint.Use();

        foreach (var cell in world.Cells)
        {
            if (cell.Shape is { } shape && view.Sees(cell.Box))
            {
                shape.Draw(MeshPlacing.Origin);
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

        smooth.CopyTo(target, width, height);
        Target.UseWindow(width, height);
    }

    public override void Dispose()
    {
        paint.Dispose();
        materials.Dispose();
        smooth?.Dispose();
    }
}
