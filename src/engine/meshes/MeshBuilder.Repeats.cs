namespace Engine.Meshes;

/// <summary>Places for things that a model has more than one of.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>This place and its mirror image: what is drawn at x on one side stands at -x on the other.</summary>
    public IEnumerable<MeshBuilder> BothSides() => [this, Stretch(-1, 1, 1)];

    /// <summary>The four corners of a rectangle around this place, each a mirror image of its neighbours.</summary>
    public IEnumerable<MeshBuilder> Corners(float x, float z) =>
        BothSides().SelectMany(side => (MeshBuilder[])[side.At(x, 0, z), side.Stretch(1, 1, -1).At(x, 0, z)]);

    /// <summary>Places side by side along x, with this one in their middle.</summary>
    public IEnumerable<MeshBuilder> Row(int count, float spacing) =>
        Enumerable.Range(0, count).Select(i => At((i - ((count - 1) / 2f)) * spacing, 0, 0));

    /// <summary>Places in a circle around this one, looking outwards; the first lies ahead.</summary>
    public IEnumerable<MeshBuilder> Ring(int count, float radius) =>
        Enumerable.Range(0, count).Select(i => At(0, 0, 0, yaw: i * 360f / count).At(0, 0, radius));
}
