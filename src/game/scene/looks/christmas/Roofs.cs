using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Everything of a finished model that looks up to the sky: roofs, sills, crates, the ground around.</summary>
internal sealed class Roofs
{
    private const float Flattest = 0.55f;
    private const float SmallestArea = 0.55f;
    private const float Narrowest = 0.34f;
    private const float MostHidden = 0.92f;

    /// <summary>Corners nearer to each other than a part of a unit are the same.</summary>
    private const float Grid = 400;

    private readonly List<Vector3> points = [];
    private readonly List<RoofFace> faces = [];

    public Roofs(Mesh mesh)
    {
        var numbers = new Dictionary<(int, int, int), int>();

        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            var normal = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            var area = normal.Length() / 2;

            // The soft rim of a box looks another way than its corners say; it is no roof.
            if (area > 1e-4f
                && a.Surface is Surface.Plain or Surface.Earth
                && normal.Y / (2 * area) > Flattest
                && Vector3.Dot(normal, a.Normal + b.Normal + c.Normal) / (6 * area) > 0.9f)
            {
                faces.Add(new(Number(a.Position), Number(b.Position), Number(c.Position), normal / (2 * area), area));
            }
        }

        Fields = [.. Join()];

        Vertex Corner(int index) => mesh.Vertices[mesh.Indices[index]];

        int Number(Vector3 place)
        {
            var (x, y, z) = (MathF.Round(place.X * Grid), MathF.Round(place.Y * Grid), MathF.Round(place.Z * Grid));

            if (numbers.TryAdd(((int)x, (int)y, (int)z), points.Count))
            {
                points.Add(place);
            }

            return numbers[((int)x, (int)y, (int)z)];
        }
    }

    /// <summary>All corners by number.</summary>
    public IReadOnlyList<Vector3> Points => points;

    /// <summary>Faces that hang together.</summary>
    public IReadOnlyList<IReadOnlyList<RoofFace>> Fields { get; }

    /// <summary>Whether snow stays there: not on ribs, rails and frames, nor under a roof.</summary>
    public bool HoldsSnow(IReadOnlyList<RoofFace> field) =>
        field.Sum(face => face.Area) > SmallestArea && WidthOf(field) > Narrowest && !IsCovered(field);

    private IEnumerable<List<RoofFace>> Join()
    {
        var leaders = Enumerable.Range(0, faces.Count).ToArray();
        var owners = new Dictionary<(int, int), int>();

        foreach (var (i, face) in faces.Index())
        {
            foreach (var (from, to) in face.Edges)
            {
                if (owners.TryGetValue((to, from), out var neighbour))
                {
                    leaders[Leader(neighbour)] = Leader(i);
                }

                owners[(from, to)] = i;
            }
        }

        return faces.Index().GroupBy(item => Leader(item.Index), item => item.Item).Select(field => field.ToList());

        int Leader(int i) => leaders[i] == i ? i : leaders[i] = Leader(leaders[i]);
    }

    private float WidthOf(IReadOnlyList<RoofFace> field)
    {
        var edges = field.SelectMany(face => face.Edges).ToHashSet();
        var rim = edges.Where(edge => !edges.Contains((edge.To, edge.From)));
        return 2 * field.Sum(face => face.Area) / rim.Sum(edge => (points[edge.To] - points[edge.From]).Length());
    }

    private bool IsCovered(IReadOnlyList<RoofFace> field)
    {
        var hidden = field.Where(face => IsCovered((points[face.A] + points[face.B] + points[face.C]) / 3));
        return hidden.Sum(face => face.Area) > MostHidden * field.Sum(face => face.Area);
    }

    private bool IsCovered(Vector3 spot)
    {
        const float headroom = 0.25f;
        return faces.Exists(face =>
        {
            var (a, b, c) = (points[face.A], points[face.B], points[face.C]);
            return (a.Y + b.Y + c.Y) / 3 > spot.Y + headroom && IsInside(a, b) && IsInside(b, c) && IsInside(c, a);
        });

        bool IsInside(Vector3 from, Vector3 to) =>
            ((to.Z - from.Z) * (spot.X - from.X)) - ((to.X - from.X) * (spot.Z - from.Z)) >= 0;
    }
}
