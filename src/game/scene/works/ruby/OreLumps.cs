namespace Shaftwell.Scene;

/// <summary>What rides on the belts of the gem lines. Its place is where the belt runs.</summary>
internal static class OreLumps
{
    /// <summary>Rock with gems in it.</summary>
    public static SceneObject Raw() => new Part("Ore", SharedMesh.Of(DrawRaw), castsShadow: false);

    public static SceneObject Gem() => new Part("Gem", SharedMesh.Of(DrawGem), castsShadow: false);

    private static void DrawRaw(MeshBuilder mesh)
    {
        mesh.At(0, 0.38f, 0).Lump(0.52f, Palette.Ruby.Ore, 0.15f, 0.7f);
        mesh.At(0.15f, 0.76f, 0.1f).Lump(0.3f, Palette.Ruby.Treasure, 0.15f, 0.9f);
        mesh.At(-0.3f, 0.52f, 0.3f).Lump(0.24f, Palette.Ruby.Treasure, 0.15f, 0.9f);
    }

    private static void DrawGem(MeshBuilder mesh) =>
        mesh.At(0, 0.3f, 0).Lump(0.42f, Palette.Ruby.Treasure, 0.15f, 0.9f);
}
