namespace Shaftwell.Scene;

/// <summary>
/// Sends pieces along a way, one after the other: lumps on a belt, wagons on rails. Each is small at both ends, where
/// it comes out of something and goes into something, and is then used again.
/// </summary>
public sealed class PieceStream : Component, IUpdate
{
    /// <summary>The distance in which a piece gets its size.</summary>
    private const float GrowLength = 0.5f;

    /// <summary>Turns each lump another way.</summary>
    private const float YawStep = 77;

    private SceneObject[] pieces = [];
    private float[] distances = [];
    private float waited;

    public required Func<SceneObject> Create { get; init; }

    /// <summary>How many there are. When all are under way, none is sent.</summary>
    public required int Count { get; init; }

    /// <summary>In the coordinates of the object that this is part of.</summary>
    public required Track Way { get; init; }

    /// <summary>Units a second.</summary>
    public required float Speed { get; init; }

    /// <summary>Seconds between two pieces that it sends by itself; 0 sends none.</summary>
    public float Every { get; set; }

    public float Size { get; init; } = 1;

    /// <summary>Whether pieces look where they go, as wagons do.</summary>
    public bool LooksAhead { get; init; }

    /// <summary>How many are under way.</summary>
    public int UnderWay { get; private set; }

    /// <summary>A piece sets off, told by its number.</summary>
    public Event<int> OnReset { get; } = new();

    /// <summary>A piece has arrived.</summary>
    public Event OnDelivered { get; } = new();

    public SceneObject this[int piece] => pieces[piece];

    /// <summary>Lets a piece set off, if one is free.</summary>
    public void InstantiatePiece()
    {
        var free = Array.FindIndex(pieces, static piece => !piece.Active);

        if (free < 0)
        {
            return;
        }

        UnderWay++;
        distances[free] = 0;
        Place(free);
        pieces[free].Active = true;
        OnReset.Raise(free);
    }

    /// <summary>Takes all pieces off.</summary>
    public void Clear()
    {
        Array.ForEach(pieces, static piece => piece.Active = false);
        UnderWay = 0;
    }

    public void Update()
    {
        var delta = Host.Current.Clock.Delta;

        for (var i = 0; i < pieces.Length && UnderWay > 0; i++)
        {
            if (pieces[i].Active)
            {
                Move(i, delta * Speed);
            }
        }

        waited = Every > 0 ? waited + delta : 0;

        if (Every > 0 && waited >= Every)
        {
            // What a frame came too late counts for the next piece, so that the distances stay equal.
            waited = Math.Min(waited - Every, Every);
            InstantiatePiece();
        }
    }

    protected override void Wake()
    {
        pieces = new SceneObject[Count];
        distances = new float[Count];

        for (var i = 0; i < Count; i++)
        {
            pieces[i] = Create();
            pieces[i].Active = false;
            pieces[i].Yaw = i * YawStep;
            SceneObject.Add(pieces[i]);
        }
    }

    private void Move(int piece, float step)
    {
        distances[piece] += step;

        if (distances[piece] < Way.Length)
        {
            Place(piece);
            return;
        }

        pieces[piece].Active = false;
        UnderWay--;
        OnDelivered.Raise();
    }

    private void Place(int piece)
    {
        var (thing, distance) = (pieces[piece], distances[piece]);
        var share = Math.Clamp(MathF.Min(distance, Way.Length - distance) / GrowLength, 0.05f, 1);
        thing.Position = Way.PositionAt(distance);
        thing.Scale = new Vector3(Size * share);

        if (LooksAhead)
        {
            thing.Rotation = Looking.Along(Way.DirectionAt(distance));
        }
    }
}
