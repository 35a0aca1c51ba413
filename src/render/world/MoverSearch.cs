using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;

namespace Render.World;

/// <summary>Finds whatever is drawn in front of the standing world, because it moves or has just come.</summary>
internal sealed class MoverSearch(SceneTree scene, StandingWorld standing, WorldPainter painter, Movers movers)
{
    private readonly CallList<Model> models = scene.ListOf<Model>();
    private readonly CallList<Particles> particles = scene.ListOf<Particles>();
    private View view;
    private Box hidden;

    /// <param name="seen">What the player sees.</param>
    /// <param name="covered">The part of it that something lies before.</param>
    public void Collect(in View seen, Box covered)
    {
        (view, hidden) = (seen, covered);
        movers.Begin();
        models.Call(this, static (model, search) => search.Collect(model), "be drawn");
        particles.Call(this, static (particles, search) => search.Collect(particles), "be drawn");

        foreach (var model in standing.Restless)
        {
            Add(model);
        }

        foreach (var model in standing.FindLate(view, painter))
        {
            Add(model);
        }

        movers.End();
    }

    private void Collect(Model model)
    {
        if (!model.IsStanding && model.Mesh is { } mesh)
        {
            Add(mesh, model.SceneObject.WorldMatrix, model.Tint, model.CastsShadow);
        }
    }

    private void Collect(Particles particles)
    {
        var count = particles.Refresh();

        for (var i = 0; i < count; i++)
        {
            Add(particles.Mesh, particles.MatrixOf(i), particles.Tint, casts: false);
        }
    }

    private void Add(StandingModel model) => Add(model.Model.Mesh!, model.Matrix, model.Model.Tint, casts: true);

    private void Add(Mesh mesh, in Matrix4x4 matrix, Colour tint, bool casts)
    {
        var box = Box.Around(mesh.Low, mesh.High, matrix);
        var isSeen = view.Sees(box) && !hidden.Contains(view.Outlook.Of(box));

        // What flies may have left the view long before its shadow.
        if (isSeen || (casts && view.Sees(Sun.WithShadow(box.With(box.Low with { Y = standing.Land.Low.Y })))))
        {
            movers.Add(mesh, new MeshPlacing(matrix, tint), isSeen, casts);
            painter.Stir(view, box, casts);
        }
    }
}
