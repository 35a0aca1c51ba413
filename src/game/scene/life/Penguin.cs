namespace Shaftwell.Scene;

/// <summary>Waddles on the spot in a red scarf, looking along +z.</summary>
internal sealed class Penguin : Part
{
    public Penguin()
        : base("Penguin", SharedMesh.Of(Draw)) =>
        Add(new Sway(Vector3.UnitZ, 9, 1.3f));

    private static void Draw(MeshBuilder mesh)
    {
        Ink coat = 0x3A3F5E;
        mesh = mesh.At(0, 0, 0, scale: 1.3f);
        mesh.Lathe([(0.34f, 0.02f), (0.5f, 0.35f), (0.49f, 0.75f), (0.3f, 1.2f)], coat, 8, 80);
        mesh.At(0, 0.6f, 0.27f).Lump(0.4f, 0.55f, 0.38f, Paint.White, 0, 0.15f);
        mesh.At(0, 1.42f, 0.04f).Ball(0.37f, coat, 8, 4);
        mesh.At(0, 1.4f, 0.36f, pitch: 90).Lathe([(0.14f, 0), (0, 0.34f)], Paint.Helmet, 5);
        mesh.At(0, 0, 0.16f).Box(0.64f, 0.1f, 0.54f, Paint.Helmet, 0);
        mesh.At(0, 1.04f, 0).Lathe([(0.38f, 0), (0.44f, 0.1f), (0.2f, 0.24f)], Paint.Red, 8);

        foreach (var side in mesh.BothSides())
        {
            side.At(0.15f, 1.46f, 0.3f).Box(0.13f, 0.15f, 0.12f, Paint.White, 0);
            side.At(0.52f, 0.4f, 0, roll: 16).Box(0.12f, 0.66f, 0.34f, coat, 0);
        }
    }
}
