using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Render.Card;

namespace Render.World;

/// <summary>The picture of the world, without the canvas in front.</summary>
internal sealed class WorldPicture : IDisposable
{
    private readonly Host host;
    private readonly CallList<Model> models;
    private readonly StandingWorld standing;
    private readonly Movers movers = new();
    private readonly Daylight light;
    private readonly FrameBlock block = new();
    private readonly WorldPainter painter;
    private View view;

    /// <param name="host">The game.</param>
    /// <param name="isKept">Whether the standing world is drawn once and kept, for machines without a graphics card.</param>
    public WorldPicture(Host host, bool isKept)
    {
        this.host = host;
        models = host.Scene.ListOf<Model>();
        standing = new StandingWorld(host);
        light = new Daylight(standing, isKept ? 1024 : 2048);
        painter = isKept ? new KeptPainter(standing, light, block) : new DirectPainter(standing, light, block);
    }

    /// <summary>Draws the world into the window.</summary>
    /// <param name="width">Of the window, in pixels.</param>
    /// <param name="height">Of the window, in pixels.</param>
    /// <param name="wait">Whether everything must be there, however long it takes.</param>
    public void Draw(int width, int height, bool wait)
    {
        if (Camera.Main is not { } camera)
        {
            Target.UseWindow(width, height);
            Rules.Solid();
            Rules.Clear(Vector4.UnitW);
            return;
        }

        view = View.Of(camera, width / (float)height);
        block.Frame.ToCamera.W = (float)host.Clock.Time;
        var changed = standing.Refresh();

        if (!changed.IsEmpty)
        {
            light.Change(changed);
            painter.Change(changed);
        }

        painter.Renew(view, height, wait);
        CollectMovers();
        light.Cast(movers, view.Ground(), block);
        view.Describe(ref block.Frame);
        block.Use();
        light.Bind();
        painter.Draw(view, movers, width, height);
    }

    public void Dispose()
    {
        standing.Dispose();
        movers.Dispose();
        light.Dispose();
        painter.Dispose();
        block.Dispose();
    }

    private void CollectMovers()
    {
        movers.Begin();
        models.Call(this, static (model, picture) => picture.Collect(model), "be drawn");

        foreach (var model in standing.Restless)
        {
            movers.Add(model.Model.Mesh!, new Placing(model.Matrix, model.Model.Tint));
        }

        movers.End();
    }

    /// <summary>What is out of view may still throw its shadow into it.</summary>
    private void Collect(Model model)
    {
        const float shadow = 12;

        if (!model.IsStanding && model.Mesh is { } mesh)
        {
            var matrix = model.SceneObject.WorldMatrix;

            if (view.Sees(Box.Around(mesh.Low, mesh.High, matrix).Wider(shadow)))
            {
                movers.Add(mesh, new Placing(matrix, model.Tint));
            }
        }
    }
}
