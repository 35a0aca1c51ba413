using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>
/// How high the standing world is at each place, once smeared a little and once far. From it shaders guess how much of
/// the sky a place sees, which grounds walls, trees and vehicles. It is drawn beside the game.
/// </summary>
internal sealed class HeightMap : IDisposable
{
    private readonly Texture texture = new(TextureKind.Heights);
    private Task<HeightDrawing>? work;

    /// <summary>Its corner and, in z and w, 1 / its size.</summary>
    public Vector4 Area { get; private set; }

    /// <summary>Whether it shows the world as it was asked for last.</summary>
    public bool IsReady => work == null;

    public void Bind(int slot) => texture.Bind(slot);

    /// <summary>Starts to draw it anew.</summary>
    public void Renew(StandingWorld world)
    {
        var land = world.Land;
        var models = world.Cells.SelectMany(cell => cell.Models);
        var pieces = models.Select(model => (model.Model.Mesh!, model.Matrix)).ToList();
        work = Task.Run(() => new HeightDrawing(pieces, land));
    }

    /// <summary>Shows a new drawing when it is finished.</summary>
    /// <param name="wait">Whether to stand still until then.</param>
    public void Refresh(bool wait)
    {
        if (work == null || !(wait || work.IsCompleted))
        {
            return;
        }

        var drawing = work.Result;
        texture.Fill<Vector2>(drawing.Width, drawing.Height, drawing.Pixels);
        Area = drawing.Area;
        work = null;
    }

    public void Dispose() => texture.Dispose();
}
