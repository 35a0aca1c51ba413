using Engine;
using Engine.Contacts;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Scene;

namespace Gallery;

/// <summary>Rocks by the dozen and by the thousand.</summary>
internal static class RockPages
{
    /// <summary>A floor on which every place for a rock is taken.</summary>
    public static SceneObject Layer()
    {
        OpenedWindow.Start();
        var mesh = SharedMesh.Of(DrawFloor);
        var surface = new MeshCollider { Mesh = mesh };
        var layer = new DiamondMineRocksLayer
        {
            Surface = surface, Templates = RockTemplates.DiamondMineDiggingRockTemplates,
        };
        var floor = new SceneObject("Floor") { new Model { Mesh = mesh }, surface, layer };
        Host.Current.Scene.Add(floor);
        layer.RespawnRocks(useSavingsIfHave: false);
        return new SceneObject("Rocks");
    }

    public static SceneObject Field() =>
        new SceneObject("Field") { new SpawnRocks(new RockTemplates(RockTemplates.Of(Palette.Ruby, 0.4f))) }
            .At(0, 0.5f, 0);

    private static void DrawFloor(MeshBuilder mesh) =>
        mesh.Slab(Outlines.Blob(0, 0, 9, 7, 3, 0.1f), 0, 0.6f, new Ink(0xC9C6E4, Surface.Earth), 0x9A98C8, 0.1f);
}
