namespace Shaftwell.Scene;

/// <summary>Rocks that wait for a loader: its children, from the bottom to the top, to be taken one by one.</summary>
public sealed class RockPile : SceneObject
{
    private const float Distance = 0.95f;

    public RockPile()
        : base("RockPile")
    {
        // A pyramid of three, two and one rock to each side.
        for (var side = 3; side > 0; side--)
        {
            for (var i = 0; i < side * side; i++)
            {
                var middle = (side - 1) / 2f;
                var place = new Vector3((i % side) - middle, (3 - side) * 0.75f, (i / side) - middle) * Distance;
                Add(new Part("Rock", SharedMesh.Of(Draw), place) { Yaw = (side + i) * 70 });
            }
        }
    }

    private static void Draw(MeshBuilder mesh)
    {
        mesh.At(0, 0.4f, 0).Lump(0.55f, Palette.Diamond.Ore, 0.15f, 0.7f);
        mesh.At(0.2f, 0.75f, 0.15f).Lump(0.24f, Palette.Diamond.Treasure, 0.2f, 0.8f);
    }
}
