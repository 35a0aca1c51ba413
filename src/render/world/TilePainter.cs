using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>Draws the standing world into one tile of the kept picture, a few triangles at a time.</summary>
/// <param name="world">What is drawn.</param>
/// <param name="light">What falls on it.</param>
/// <param name="block">Tells the shaders from where it is seen.</param>
/// <param name="paint">The shader of all that has no material of its own.</param>
/// <param name="materials">Draws the others.</param>
internal sealed class TilePainter(
    StandingWorld world, Daylight light, FrameBlock block, Shader paint, MaterialPainter materials)
{
    /// <summary>Materials are rare but take long: as long as this many triangles.</summary>
    private const int CostOfMaterial = 3000;

    /// <summary>How many pixels at the edge of a part may reach beyond it.</summary>
    private const int Rim = 2;

    private readonly CellQueue queue = new();
    private View view;
    private Box part;
    private int nextSpecial;

    /// <summary>The tile that is being drawn.</summary>
    public Tile? Tile { get; private set; }

    /// <summary>Begins with a tile.</summary>
    /// <param name="tile">Where to draw.</param>
    /// <param name="view">What the tile shows.</param>
    /// <param name="part">The part of it that is drawn; the rest stays as it is.</param>
    public void Begin(Tile tile, in View view, in Box part)
    {
        Tile = tile;
        nextSpecial = 0;
        this.view = view;
        this.part = part;
        queue.Begin(world.Cells, view.Outlook, part.Wider(Rim * view.Box.Size.X / TileKey.Pixels));
        UseTile();
        Rules.Clear(Vector4.Zero);
    }

    /// <summary>Goes on as far as the budget allows, and returns whether the tile is finished.</summary>
    public bool Draw(ref int budget)
    {
        UseTile();
        light.Describe(ref block.Frame);
        view.Describe(ref block.Frame);
        block.Use();
        light.Bind();
        paint.Use();
        Shape.PlaceAtOrigin();
        queue.Draw(ref budget);

        if (!queue.IsDone)
        {
            return false;
        }

        for (; nextSpecial < world.Special.Count && budget > 0; nextSpecial++)
        {
            var model = world.Special[nextSpecial];

            if (new View(view.Outlook, part).Sees(model.Box))
            {
                materials.Draw(model.Model);
                budget -= CostOfMaterial;
            }
        }

        if (nextSpecial < world.Special.Count)
        {
            return false;
        }

        Tile = null;
        return true;
    }

    /// <summary>Leaves the tile as it is.</summary>
    public void Stop() => Tile = null;

    private void UseTile()
    {
        Tile!.Target.Use();
        Rules.Solid();
        var scale = TileKey.Pixels / view.Box.Size.X;
        var low = (part.Low - view.Box.Low) * scale;
        var high = (part.High - view.Box.Low) * scale;
        Rules.Clip((int)low.X, (int)low.Y, (int)high.X + 1 - (int)low.X, (int)high.Y + 1 - (int)low.Y);
    }
}
