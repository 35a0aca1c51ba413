namespace Shaftwell.Scene;

/// <summary>What lies around wherever people work.</summary>
internal static class Goods
{
    public static void Barrel(this MeshBuilder mesh, Ink ink) =>
        mesh.Lathe(
            [
                (0.46f, 0), (0.54f, 0.34f), (0.56f, 0.44f), (0.56f, 0.84f), (0.54f, 0.94f), (0.46f, 1.28f),
                (0.4f, 1.22f), (0, 1.22f),
            ],
            band => band switch { 1 or 3 => Paint.Steel, > 4 => ink.Shade(0.8f), _ => ink },
            segments: 10);

    public static void Crate(this MeshBuilder mesh, float size = 1.2f, Ink? ink = null)
    {
        var wood = ink ?? Paint.Wood;
        var (edge, bar) = ((size / 2) - 0.06f, wood.Shade(1.12f));
        mesh.Box(size - 0.04f, size - 0.06f, size - 0.04f, wood.Shade(0.86f), 0);

        foreach (var corner in mesh.Corners(edge, edge))
        {
            corner.Box(0.18f, size, 0.18f, bar, 0);
        }

        foreach (var side in mesh.At(0, size - 0.16f, 0).Ring(4, edge))
        {
            side.Box(size + 0.04f, 0.18f, 0.18f, bar, 0);
        }
    }

    /// <summary>Two crates with a third on top.</summary>
    public static void Crates(this MeshBuilder mesh)
    {
        mesh.At(0, 0, 0.7f, yaw: 10).Crate();
        mesh.At(0.1f, 0, -0.7f, yaw: -8).Crate(1.3f);
        mesh.At(0, 1.2f, 0, yaw: 25).Crate(1);
    }

    public static void Planks(this MeshBuilder mesh)
    {
        for (var layer = 0; layer < 3; layer++)
        {
            foreach (var (i, plank) in mesh.At(0, layer * 0.2f, 0).Row(4 - layer, 0.56f).Index())
            {
                plank.Box(0.5f, 0.2f, 3.2f, Paint.Wood.Shade(i % 2 == 0 ? 1 : 1.12f), 0);
            }
        }
    }

    /// <summary>A stack of spare pipes on two sleepers.</summary>
    public static void SparePipes(this MeshBuilder mesh)
    {
        mesh.At(0, 0, -1.2f).Box(2.9f, 0.16f, 0.24f, Paint.DarkWood, 0);
        mesh.At(0, 0, 1.2f).Box(2.9f, 0.16f, 0.24f, Paint.DarkWood, 0);
        var bottom = mesh.At(0, 0.56f, -1.8f, pitch: 90).Row(3, 0.86f);
        var top = mesh.At(0, 1.3f, -1.8f, pitch: 90).Row(2, 0.86f);

        foreach (var pipe in bottom.Concat(top))
        {
            pipe.Lathe(
                [(0.42f, 0), (0.42f, 3.6f), (0.31f, 3.62f), (0.3f, 3.3f), (0, 3.3f)],
                band => band < 2 ? Paint.Steel : Paint.Charcoal,
                segments: 9);
        }
    }
}
