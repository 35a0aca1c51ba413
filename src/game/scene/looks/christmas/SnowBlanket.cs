using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// A thick layer of snow. It ends before the edge, like icing on a cake, so that each roof keeps a border in the colour
/// of its tier.
/// </summary>
internal sealed class SnowBlanket
{
    private const float Thickness = 0.2f;
    private const float Border = 0.34f;

    /// <summary>How much wider the border is at the eaves of a large roof: there snow slides off.</summary>
    private const float Slide = 1.5f;

    /// <summary>How much further out its foot lies than its top.</summary>
    private const float Pillow = 0.16f;

    private readonly IReadOnlyList<Vector3> points;
    private readonly Dictionary<int, Vector3> normals = [];
    private readonly Dictionary<int, (int Next, Vector3 Outwards)> rim = [];
    private readonly Dictionary<int, int> before;
    private readonly float width;
    private readonly List<Vertex> vertices = [];
    private readonly List<int> indices = [];

    /// <param name="points">The corners of the roof by number.</param>
    /// <param name="roof">What it lies on.</param>
    public SnowBlanket(IReadOnlyList<Vector3> points, IReadOnlyList<RoofFace> roof)
    {
        this.points = points;
        width = MathF.Sqrt(roof.Sum(face => face.Area));
        FindRim(roof);
        before = rim.ToDictionary(edge => edge.Value.Next, edge => edge.Key);
        Cover(roof);
        Mesh = new Mesh([.. vertices], [.. indices]);
    }

    public Mesh Mesh { get; }

    /// <summary>The edge of the roof, piece after piece all the way round.</summary>
    public IEnumerable<Eave> Eaves
    {
        get
        {
            var left = new Dictionary<int, (int Next, Vector3 Outwards)>(rim);

            while (left.Count > 0)
            {
                for (var at = left.Keys.First(); left.Remove(at, out var edge); at = edge.Next)
                {
                    yield return new Eave(points[at], points[edge.Next], edge.Outwards);
                }
            }
        }
    }

    private void FindRim(IReadOnlyList<RoofFace> roof)
    {
        var edges = roof.SelectMany(face => face.Edges).ToHashSet();

        foreach (var face in roof)
        {
            foreach (var (from, to) in face.Edges)
            {
                normals[from] = normals.GetValueOrDefault(from) + (face.Normal * face.Area);

                if (!edges.Contains((to, from)))
                {
                    rim[from] = (to, Vector3.Normalize(Vector3.Cross(points[to] - points[from], face.Normal)));
                }
            }
        }
    }

    private void Cover(IReadOnlyList<RoofFace> roof)
    {
        var tops = normals.Keys.ToDictionary(point => point, AddTop);

        foreach (var face in roof)
        {
            indices.AddRange([tops[face.A], tops[face.B], tops[face.C]]);
        }

        foreach (var (from, (to, _)) in rim)
        {
            var (first, second) = (AddEdge(from), AddEdge(to));

            for (var band = 0; band < 2; band++)
            {
                var (a, b) = (first + band, second + band);
                indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
            }
        }
    }

    private int AddTop(int point) => Add(point, height: 1, inset: 1, lean: 0.5f);

    /// <summary>A round edge in two bands, from the top down into the roof.</summary>
    private int AddEdge(int point)
    {
        var top = AddTop(point);
        Add(point, height: 0.6f, inset: 0.5f, lean: 1.8f);
        Add(point, height: -0.2f, inset: 0.45f, lean: 6);
        return top;
    }

    /// <param name="point">The corner of the roof below.</param>
    /// <param name="height">In shares of the thickness.</param>
    /// <param name="inset">1 at the top, less for what lies further out.</param>
    /// <param name="lean">How much it looks outwards.</param>
    private int Add(int point, float height, float inset, float lean)
    {
        var normal = Vector3.Normalize(normals[point]);
        var (back, away) = (Vector3.Zero, Vector3.Zero);

        if (rim.TryGetValue(point, out var next) && before.TryGetValue(point, out var last))
        {
            var (first, second) = (rim[last].Outwards, next.Outwards);
            away = Vector3.Normalize(first + second + (normal * 1e-4f));
            back = WayBack(first, Room(first, point, next.Next), second, Room(second, last, point));
        }

        var share = inset < 1 ? 1 - (Pillow / MathF.Max(back.Length(), Pillow) * (1 - inset) * 2) : 1;
        var place = points[point] + (normal * Thickness * height) - (back * share);
        vertices.Add(new Vertex(place, Vector3.Normalize(normal + (away * lean)), Ornaments.Snow.Colour));
        return vertices.Count - 1;
    }

    /// <summary>How far the snow stays away from an edge: never beyond the next edge on the way back.</summary>
    private float Room(Vector3 outwards, int from, int to)
    {
        var slide = Slide * MathF.Min(1, width / 5) * Math.Clamp((-outwards.Y * 3) - 0.6f, 0, 1);
        return MathF.Min(MathF.Min(Border, 0.1f * width) + slide, (points[to] - points[from]).Length() * 0.7f);
    }

    /// <summary>The way from a corner to where it has the right distance from both edges.</summary>
    private static Vector3 WayBack(Vector3 first, float firstRoom, Vector3 second, float secondRoom)
    {
        var turn = Vector3.Dot(first, second);

        if (turn > 0.95f)
        {
            return first * MathF.Max(firstRoom, secondRoom);
        }

        var share = (secondRoom - (turn * firstRoom)) / (1 - (turn * turn));
        return (first * (firstRoom - (share * turn))) + (second * share);
    }
}
