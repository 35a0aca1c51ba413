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

    /// <summary>Places at equal distances along the edge of a rectangle around this one; the first lies at a corner behind it.</summary>
    public IEnumerable<MeshBuilder> Edge(int count, float width, float length)
    {
        var half = width + length;
        return Enumerable.Range(0, count).Select(i => i * 2 * half / count).Select(way =>
        {
            var (rest, side) = (way % half, way < half ? -1 : 1);
            return rest < length
                ? At(side * width / 2, 0, side * ((length / 2) - rest))
                : At(side * ((width / 2) + length - rest), 0, side * length / -2);
        });
    }

    /// <summary>Places in a circle around this one, looking outwards; the first lies ahead.</summary>
    public IEnumerable<MeshBuilder> Ring(int count, float radius) =>
        Enumerable.Range(0, count).Select(i => At(0, 0, 0, yaw: i * 360f / count).At(0, 0, radius));
}
