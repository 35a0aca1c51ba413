using System.Numerics;
using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Three cells beside the quarry. The ore lies in the one that belongs to the layers being dug.</summary>
/// <param name="palette">The production line.</param>
/// <param name="cell">Where the ore lies, from 0; a number beyond the last leaves all empty.</param>
public sealed class OreTrough(Palette palette, int cell) : Structure("OreTrough", SharedMesh.Of(Draw, (palette, cell)))
{
    private const float CellWidth = 4;
    private const int Cells = 3;

    /// <summary>The middle of a cell, seen from the trough's own place, which is the middle of the first one.</summary>
    public static Vector3 Cell(int index) => new(index * CellWidth, 0.1f, 0);

    private static void Draw(MeshBuilder mesh, (Palette Palette, int Cell) key)
    {
        var palette = key.Palette;
        var floor = Outlines.Round((CellWidth * Cells) + 1, 5, 0.5f, 2, CellWidth, 0.1f);
        mesh.Slab(floor, 0, 0.22f, palette.Plinth, rim: 0.08f);
        mesh.At(CellWidth, 0.1f, -2).Box((CellWidth * Cells) + 0.8f, 1.25f, 0.7f, Paint.Wood.Shade(1.08f), 0.14f);

        foreach (var wall in mesh.At(CellWidth, 0.1f, 0).Row(Cells + 1, CellWidth))
        {
            wall.Box(0.7f, 1.25f, 3.9f, Paint.Wood, 0.14f);
            wall.At(0, 0, -2).Box(0.9f, 1.7f, 0.9f, Paint.DarkWood);
        }

        for (var i = 0; i < Cells; i++)
        {
            Fill(mesh.At(Cell(i)), palette, i.CompareTo(key.Cell));
        }
    }

    /// <param name="cell">Its middle.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="order">Below 0 for a cell that has had its time, above for one that still waits.</param>
    private static void Fill(MeshBuilder cell, Palette palette, int order)
    {
        switch (order)
        {
            case < 0:
                cell.At(-0.7f, 0.1f, -0.9f, yaw: 12).Crate();
                cell.At(0.7f, 0.1f, -0.9f, yaw: -9).Crate(1.1f);
                cell.At(0.6f, 0.1f, 0.6f).Barrel(palette.Warm);
                break;
            case 0:
                cell.At(0, 0, -0.1f).OreHeap(palette, 3.1f, 2, 3.2f, 22);
                break;
            default:
                cell.At(0, 0.1f, 1.2f).TrafficCone(palette.Warm);
                break;
        }
    }
}
