namespace Shaftwell.Scene;

/// <summary>What rides on the belts of the gem lines. Its place is where the belt runs.</summary>
internal static class OreLumps
{
    /// <summary>Rock with gems in it.</summary>
    public static SceneObject Raw(Palette palette) => new Part("Ore", SharedMesh.Of(DrawRaw, palette), castsShadow: false);

    public static SceneObject Gem(Palette palette) => new Part("Gem", SharedMesh.Of(DrawGem, palette), castsShadow: false);

    private static void DrawRaw(MeshBuilder mesh, Palette palette)
    {
        mesh.At(0, 0.38f, 0).Lump(0.52f, palette.Ore, 0.15f, 0.7f);
        mesh.At(0.15f, 0.76f, 0.1f).Lump(0.3f, palette.Treasure, 0.15f, 0.9f);
        mesh.At(-0.3f, 0.52f, 0.3f).Lump(0.24f, palette.Treasure, 0.15f, 0.9f);
    }

    private static void DrawGem(MeshBuilder mesh, Palette palette) =>
        mesh.At(0, 0.3f, 0).Lump(0.42f, palette.Treasure, 0.15f, 0.9f);
}
