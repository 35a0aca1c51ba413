using System.Numerics;
using Render.Card;
using SkiaSharp;

namespace Render.World;

/// <summary>Draws the standing world into one tile of the kept picture, a little at a time.</summary>
/// <param name="world">What is drawn.</param>
/// <param name="light">What falls on it.</param>
/// <param name="paint">The shader of all that has no material of its own.</param>
/// <param name="depths">The shader that only finds out what is nearest.</param>
/// <param name="materials">Draws what has a material.</param>
internal sealed class TilePainter(
    StandingWorld world, Daylight light, Shader paint, Shader depths, MaterialPainter materials)
{
    /// <summary>What colouring a pixel adds, as a share of a triangle. Patches overlap, so most are counted several times.</summary>
    private const float PriceOfPixel = 0.01f;

    /// <summary>Materials are rare but take long: as long as this many triangles.</summary>
    private const int PriceOfMaterial = 6000;

    /// <summary>How many pixels at the edge of a part may reach beyond it.</summary>
    private const int Rim = 2;

    private readonly CellQueue queue = new();
    private View view;
    private Box part;
    private int nextSpecial;

    /// <summary>The tile that is being drawn.</summary>
    public Tile? Tile { get; private set; }

    /// <summary>The pixels of a tile that show a part of the picture.</summary>
    public static SKRectI PixelsOf(in Box part, in View view)
    {
        var scale = TileKey.Pixels / view.Box.Size.X;
        var low = (part.Low - view.Box.Low) * scale;
        var high = (part.High - view.Box.Low) * scale;
        return new SKRectI((int)low.X, (int)low.Y, (int)high.X + 1, (int)high.Y + 1);
    }

    /// <summary>Begins with a tile.</summary>
    /// <param name="tile">Where to draw.</param>
    /// <param name="view">What the tile shows.</param>
    /// <param name="part">The part of it that is drawn; the rest stays as it is.</param>
    /// <param name="budget">What may be drawn.</param>
    public void Begin(Tile tile, in View view, in Box part, Budget budget)
    {
        Tile = tile;
        nextSpecial = 0;
        this.view = view;
        this.part = part;
        UseTile(onlyDepths: false);
        Rules.Clear(Vector4.Zero);
        DrawDepths(budget);
        var density = TileKey.Pixels / view.Box.Size.X;
        queue.Begin(world.Cells, view.Outlook, PartWithRim(), priceOfArea: PriceOfPixel * density * density);
    }

    /// <summary>Goes on as far as the budget allows, and returns whether the tile is finished.</summary>
    public bool Draw(Budget budget)
    {
        UseTile(onlyDepths: false);
        light.Shine(view);
        paint.Use();
        queue.Draw(budget);

        if (!queue.IsDone)
        {
            return false;
        }

        for (; nextSpecial < world.Special.Count && !budget.IsSpent; nextSpecial++)
        {
            var model = world.Special[nextSpecial];

            if (new View(view.Outlook, part).Sees(model.Box))
            {
                materials.Draw(model.Model);
                budget.Spend(PriceOfMaterial);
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

    /// <summary>
    /// What is hidden by something nearer need not be coloured, which takes longest. Stones that come and go meanwhile are
    /// left out: where one was, nothing else would be drawn.
    /// </summary>
    private void DrawDepths(Budget budget)
    {
        queue.Begin(world.Cells, view.Outlook, PartWithRim());
        light.Shine(view);
        UseTile(onlyDepths: true);
        depths.Use();

        // What is still missing would hide nothing, so all are drawn at once.
        var all = Budget.Endless;
        queue.Draw(all);
        budget.Spend(all.Spent);
    }

    private Box PartWithRim() => part.Wider(Rim * view.Box.Size.X / TileKey.Pixels);

    private void UseTile(bool onlyDepths)
    {
        Tile!.Target.Use();
        Rules.Solid(pushBack: onlyDepths);
        var pixels = PixelsOf(part, view);
        Rules.Clip(pixels.Left, pixels.Top, pixels.Width, pixels.Height);
    }
}
