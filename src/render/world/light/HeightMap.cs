using System.Numerics;
using Engine;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>
/// How high the standing world is at each place, once smeared a little and once far. From it shaders guess how much of
/// the sky a place sees, which grounds walls, trees and vehicles. It is drawn beside the game.
/// </summary>
internal sealed class HeightMap : IDisposable
{
    /// <summary>How far around a thing the sky is hidden by it.</summary>
    private const float Reach = 3;

    private readonly Texture texture = new(TextureKind.Heights);
    private Areas drawn = new();
    private Areas waiting = new();
    private HeightDrawing? drawing;
    private Task<List<DrawnHeights>>? work;

    /// <summary>Its corner and, in z and w, 1 / its size.</summary>
    public Vector4 Area { get; private set; }

    /// <summary>Whether it shows anything, unless there is nothing to show.</summary>
    public bool IsThere => Area != default || IsReady;

    /// <summary>Whether it shows the world as it is.</summary>
    public bool IsReady => work == null && waiting.Count == 0;

    public void Bind(int slot) => texture.Bind(slot);

    /// <summary>Notes that a part of the world is higher or lower now.</summary>
    public void Change(in Box part) => waiting.Add(part);

    /// <summary>
    /// Shows a drawing that is finished, and begins the next one if more has changed meanwhile. None is given up for
    /// that, or a busy site would never see any.
    /// </summary>
    /// <param name="world">What is drawn.</param>
    /// <param name="wait">Whether to stand still until all is shown.</param>
    /// <param name="renewed">Takes the parts that are shown now.</param>
    public void Refresh(StandingWorld world, bool wait, Areas renewed)
    {
        while (!IsReady)
        {
            work ??= Begin(world);

            if (!wait && !work.IsCompleted)
            {
                return;
            }

            Show(drawing!, work.Result);
            work = null;

            while (drawn.Count > 0)
            {
                renewed.Add(drawn.Take().Wider(Reach));
            }
        }
    }

    public void Dispose() => texture.Dispose();

    private void Show(HeightDrawing drawing, List<DrawnHeights> parts)
    {
        if ((texture.Width, texture.Height) != (drawing.Width, drawing.Height))
        {
            texture.Fill<Vector2>(drawing.Width, drawing.Height, []);
        }

        foreach (var (place, pixels) in parts)
        {
            texture.Fill<Vector2>(place, pixels);
        }

        Area = drawing.Area;
    }

    private Task<List<DrawnHeights>> Begin(StandingWorld world)
    {
        (drawn, waiting) = (waiting, drawn);
        Box[] parts = [.. Enumerable.Range(0, drawn.Count).Select(part => drawn[part])];

        if (drawing?.Land != world.Land)
        {
            drawing = new HeightDrawing(world.Land);
            parts = [world.Land];
        }

        var (target, steps) = (drawing, parts.Select(part => (Part: part, Pieces: PiecesAt(part, world))).ToList());
        return Host.Current.Background.Run(() => steps.ConvertAll(step => target.Draw(step.Pieces, step.Part)));
    }

    /// <summary>All that hides sky above or below a part, a little more than is needed.</summary>
    private static List<(Mesh Mesh, Matrix4x4 Matrix)> PiecesAt(in Box part, StandingWorld world)
    {
        var around = part.Wider(1);
        var column = new Box(around.Low with { Y = float.MinValue }, around.High with { Y = float.MaxValue });
        return
        [
            .. world.Cells.Where(static cell => cell.Casts).SelectMany(static cell => cell.Models)
                .Where(model => model.Box.Meets(column))
                .Select(static model => (model.Model.Mesh!, model.Matrix)),
        ];
    }
}
