namespace Shaftwell.Attic;

/// <summary>The spots that <see cref="CameraPositions"/> knows.</summary>
public enum Destinations
{
    Default = 0,
    MiniMine = 1,
    FactoryOutDoor = 2,
    ExchangeRoadPath = 3,
}

/// <summary>Leads the camera to spots with names. The guide has a way of its own, which any place will do for.</summary>
public sealed class CameraPositions : Component, IUpdate
{
    private const float Near = 0.1f;

    private Vector3 destination;

    /// <summary>The object that carries the camera.</summary>
    public required SceneObject MoveTarget { get; init; }

    /// <summary>Where the spots are, as seen from the parent of that object.</summary>
    public required IReadOnlyDictionary<Destinations, Vector3> All { get; init; }

    /// <summary>Units a second.</summary>
    public float Speed { get; init; } = 5;

    public bool IsMovingNow { get; private set; }

    public void MoveCameraTo(Destinations destination)
    {
        this.destination = All[destination];
        IsMovingNow = true;
    }

    public void Update()
    {
        if (!IsMovingNow)
        {
            return;
        }

        var way = destination - MoveTarget.Position;
        var step = Speed * Host.Current.Clock.Delta;
        MoveTarget.Position = way.Length() > step ? MoveTarget.Position + (Vector3.Normalize(way) * step) : destination;
        IsMovingNow = Vector3.Distance(MoveTarget.Position, destination) > Near;
    }
}
