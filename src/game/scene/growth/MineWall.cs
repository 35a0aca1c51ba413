namespace Shaftwell.Scene;

/// <summary>
/// A wall around a whole mine, or a furnace, in the colours of its house. Each tier brings a finer one, so that the player sees from afar how far
/// he has come; before the second there is none.
/// </summary>
public sealed class MineWall : SceneObject
{
    private const float PieceLength = 3.6f;

    private const double SecondsToRise = 0.5;

    /// <summary>How much later a piece rises for each unit that it is farther from the house.</summary>
    private const double SecondsAway = 0.022;

    private static readonly Action<MeshBuilder, Palette>[] Looks = [DrawKerb, DrawParapet, DrawColonnade];

    private readonly Palette palette;
    private readonly List<(Vector3 Begin, Vector3 Way)> places = [];

    /// <param name="palette">The production line.</param>
    /// <param name="edges">The lines along which it runs; between them one goes in and out.</param>
    public MineWall(Palette palette, IEnumerable<IReadOnlyList<Vector3>> edges)
        : base("Wall")
    {
        this.palette = palette;

        foreach (var edge in edges.Select(static edge => new Track(edge, isSmooth: false)))
        {
            var count = MathF.Round(edge.Length / PieceLength);

            for (var i = 0; i < count; i++)
            {
                var begin = edge.PositionAt(edge.Length * i / count);
                places.Add((begin, edge.PositionAt(edge.Length * (i + 1) / count) - begin));
            }
        }
    }

    /// <summary>The places of the world past which it runs.</summary>
    public IEnumerable<Vector3> Places => places.Select(place => Vector3.Transform(place.Begin, WorldMatrix));

    /// <summary>Is there at once.</summary>
    /// <param name="tier">From 1.</param>
    public void Stand(int tier)
    {
        DestroyChildren();
        Build(tier);
    }

    /// <summary>Rises piece by piece around the mine, in place of the one before.</summary>
    /// <param name="tier">From 1.</param>
    /// <param name="house">Where it begins.</param>
    public void Rise(int tier, Vector3 house)
    {
        foreach (var old in Children.ToList())
        {
            old.Sequence().Wait(TurnOf(old)).Then(old.Destroy);
        }

        foreach (var piece in Build(tier))
        {
            piece.AnimateScale(piece.Scale).From(Vector3.Zero).After(TurnOf(piece)).Over(SecondsToRise).With(Ease.OutBack);
        }

        double TurnOf(SceneObject piece) => SecondsAway * Vector3.Distance(piece.WorldPosition, house);
    }

    /// <summary>Sinks into the ground, for the next rank.</summary>
    public void Leave(double delay, double seconds)
    {
        foreach (var piece in Children)
        {
            piece.AnimateScale(0).After(delay).Over(seconds).With(Ease.InBack);
        }
    }

    private List<SceneObject> Build(int tier)
    {
        if (tier == 1)
        {
            return [];
        }

        var mesh = SharedMesh.Of(Looks[tier - 2], palette);
        var pieces = places.ConvertAll(place => (SceneObject)new Part("Piece", mesh, place.Begin, isStanding: true)
        {
            Yaw = place.Way.Yaw(), Scale = new Vector3(1, 1, place.Way.Length() / PieceLength),
        });
        pieces.ForEach(Add);
        return pieces;
    }

    private static void DrawKerb(MeshBuilder piece, Palette palette)
    {
        const float half = PieceLength / 2;
        piece.At(0, 0, half / 2).Box(1.2f, 1.1f, half, palette.Warm, 0.12f);
        piece.At(0, 0, half * 1.5f).Box(1.2f, 1.1f, half, Paint.White, 0.12f);
    }

    private static void DrawParapet(MeshBuilder piece, Palette palette)
    {
        piece.At(0, 0, PieceLength / 2).Box(1, 1.3f, PieceLength, Paint.White, 0);
        piece.At(0, 1.2f, PieceLength / 2).Box(1.5f, 0.5f, PieceLength, palette.Cool, 0.1f);
        piece.Box(1.5f, 2.3f, 1.5f, palette.Cool, 0.14f);
        piece.At(0, 2.7f, 0).Ball(0.6f, Paint.Lamp);
    }

    private static void DrawColonnade(MeshBuilder piece, Palette palette)
    {
        piece.At(0, 0, PieceLength / 2).Box(1.2f, 1.6f, PieceLength, Paint.White, 0);
        piece.At(0, 1.5f, PieceLength / 2).Box(1.7f, 0.5f, PieceLength, palette.Noble, 0.1f);
        piece.Box(1.7f, 2.8f, 1.7f, palette.Noble, 0.14f);
        piece.At(0, 2.7f, 0).GoldDome(palette, 0.95f);
    }
}
