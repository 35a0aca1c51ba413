namespace Shaftwell.Scene;

/// <summary>A canopy at the exchange where the lorries of one line unload, under its emblem.</summary>
public sealed class UnloadBay(Palette palette) : Structure("UnloadBay", SharedMesh.Of(Draw, palette))
{
    private static void Draw(MeshBuilder mesh, Palette palette)
    {
        mesh.Slab(Outlines.Round(5, 3.4f, 0.5f, 3), 0, 0.35f, palette.Plinth, palette.PlinthSide, 0.1f);

        foreach (var corner in mesh.Corners(2, 1.2f))
        {
            corner.At(0, 0.3f, 0).Box(0.28f, 2.3f, 0.28f, Paint.White, 0);
        }

        mesh.At(0, 2.5f, 0).Box(4.9f, 0.36f, 3.3f, palette.Sign);

        foreach (var rib in mesh.At(0, 2.84f, 0).Row(4, 1.2f))
        {
            rib.Box(0.2f, 0.12f, 3.3f, palette.Sign.Shade(1.16f), 0);
        }

        mesh.At(0, 2.8f, 0).Cylinder(0.75f, 0.3f, Paint.White);
        mesh.At(0, 3.08f, 0).Treasure(palette);
        mesh.At(1.3f, 0.35f, 0).Box(0.9f, 0.3f, 2.2f, Paint.Charcoal, 0);

        foreach (var place in mesh.At(-0.5f, 0.6f, 0.1f, yaw: 15).Row(3, 0.8f))
        {
            place.Lump(0.34f, palette.Treasure, 0.15f, 1);
        }
    }
}
