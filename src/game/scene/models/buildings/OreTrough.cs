using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Cells in which the ore of a mine or a refinery lies. One is open at first. Each extension opens another one, as long as there are any,
/// and makes their walls higher by a board. Later ones make these richer.
/// </summary>
public sealed class OreTrough : SceneObject
{
    private const float CellWidth = 4;
    private const int Cells = 3;

    /// <summary>So much never leaves the cell where the loader stands: it has always something to grab.</summary>
    private const float LeastFill = 0.03f;

    /// <summary>How much larger than usual heaps are for joy, and how long that takes to sink.</summary>
    private const float Overfill = 1.6f;

    private const double SecondsToSink = 2;

    /// <summary>The same for its walls, which are higher now.</summary>
    private const float WallsAtFirst = 2.4f;

    private const double SecondsOfWalls = 0.7;

    /// <summary>How much higher a heap is where the walls are higher by 1.</summary>
    private const float GrowthOfHeap = 0.15f;

    private const int RainingRocks = 40;
    private const float HeightOfRain = 9;

    private const int MostBoards = 4;
    private const float BoardHeight = 0.85f;

    private static readonly Vector3 HeapSize = new(1.4f, 1.8f, 1.7f);

    private readonly Palette palette;
    private readonly Model walls = new() { IsStanding = true };
    private readonly SceneObject frame;
    private readonly RocksProgress[] heaps;
    private readonly Particles rain;

    public OreTrough(Palette palette)
        : base("OreTrough")
    {
        this.palette = palette;
        heaps = [.. Enumerable.Range(0, Cells).Select(_ => new RocksProgress(palette))];
        rain = Clouds.OreRain(palette, new Vector3(CellWidth * Cells / 2, 1, 1.5f));
        Add(frame = new SceneObject("Walls") { walls });
        Add(new SceneObject("Rain") { rain }.At(0, HeightOfRain, 0));

        foreach (var (i, heap) in heaps.Index())
        {
            Add(heap.At(Cell(i)));
        }

        Refresh();
    }

    /// <summary>How full it is, from 0 to 1. The ore lies in all open cells alike.</summary>
    public float Fill
    {
        get;
        set
        {
            field = value;
            ShowOre();
        }
    }

    /// <summary>How often it was made larger.</summary>
    public int Extensions
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Where the loader stands. That cell is open in any case.</summary>
    public int LoadedCell
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private int OpenCells => Math.Min(Math.Max(Extensions, LoadedCell) + 1, Cells);

    /// <summary>Higher with the walls, but ore lies in no towers.</summary>
    private Vector3 PresentHeapSize => HeapSize * new Vector3(1, 1 + (RiseOf(Extensions) * GrowthOfHeap), 1);

    /// <summary>The middle of a cell, seen from the middle of the trough.</summary>
    public static Vector3 Cell(int index) => new((index - ((Cells - 1) / 2f)) * CellWidth, 0.1f, 0);

    /// <summary>Shows what it can hold: ore rains into it and is heaped up high, until only what is really there is left.</summary>
    public void Overflow()
    {
        rain.Burst(RainingRocks);
        frame.AnimateHeight(1).From(WallsAtFirst).Over(SecondsOfWalls).With(Ease.OutBack);

        foreach (var heap in heaps)
        {
            heap.AnimateScale(PresentHeapSize).From(PresentHeapSize * Overfill).Over(SecondsToSink).With(Ease.InCubic);
        }
    }

    private static void Draw(MeshBuilder mesh, Palette palette, int openCells, int extensions)
    {
        mesh.Slab(Outlines.Round((CellWidth * Cells) + 1, 5, 0.5f, 2), 0, 0.22f, palette.Plinth, rim: 0.08f);
        DrawWall(mesh.At(0, 0.1f, -2), palette, new Vector3((CellWidth * Cells) + 0.8f, 1.25f, 0.7f), extensions);

        foreach (var wall in mesh.At(0, 0.1f, 0).Row(Cells + 1, CellWidth))
        {
            DrawWall(wall, palette, new Vector3(0.7f, 1.25f, 3.9f), extensions);
            wall.At(0, 0, -2).Box(0.9f, 1.7f + RiseOf(extensions), 0.9f, Paint.DarkWood);
        }

        for (var i = openCells; i < Cells; i++)
        {
            DrawBarrier(mesh.At(Cell(i)), palette);
        }
    }

    /// <summary>How much higher its walls are.</summary>
    private static float RiseOf(int extensions) => Math.Min(extensions, MostBoards) * BoardHeight;

    private static void DrawWall(MeshBuilder mesh, Palette palette, Vector3 size, int extensions)
    {
        mesh.Box(size.X, size.Y, size.Z, Paint.Wood, 0.14f);
        var boards = Math.Min(extensions, MostBoards);

        // The latest lies at the foot and lifts all others, so that one sees the whole wall change.
        for (var i = 0; i < boards; i++)
        {
            var ink = (boards - i) % 2 == 0 ? Paint.White : palette.Noble.Enriched(extensions - MostBoards);
            mesh.At(0, size.Y + (i * BoardHeight), 0).Box(size.X, BoardHeight, size.Z, ink, 0.06f);
        }
    }

    /// <summary>Nothing lies there yet.</summary>
    private static void DrawBarrier(MeshBuilder cell, Palette palette)
    {
        foreach (var side in cell.BothSides())
        {
            side.At(1, 0.1f, 1.3f).TrafficCone(palette.Warm);
        }
    }

    private void Refresh()
    {
        walls.Mesh = SharedMesh.Of(Draw, palette, OpenCells, Extensions);

        foreach (var heap in heaps)
        {
            heap.Scale = PresentHeapSize;
        }

        ShowOre();
    }

    private void ShowOre()
    {
        // In each frame, so it leaves no garbage behind.
        for (var i = 0; i < heaps.Length; i++)
        {
            heaps[i].Fill = i < OpenCells ? float.Lerp(i == LoadedCell ? LeastFill : 0, 1, Fill) : 0;
        }
    }
}
