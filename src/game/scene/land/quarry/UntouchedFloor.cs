using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>The floor of a quarry as long as nobody digs there. The layers take its place.</summary>
public sealed class UntouchedFloor : SceneObject
{
    public UntouchedFloor(Quarry quarry)
        : base("Floor") =>
        Add(new Model { Mesh = SharedMesh.Of(Draw, quarry), IsStanding = true });

    private static void Draw(MeshBuilder mesh, Quarry quarry)
    {
        var height = quarry.LayerHeight(0);
        mesh.Slab(quarry.Floor(), height, height, quarry.Look.Floor, rim: 0);
    }
}
