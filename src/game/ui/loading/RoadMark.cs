namespace Shaftwell.Ui;

/// <summary>A patch of colour that lies flat on the ground.</summary>
internal sealed class RoadMark : Fill, IPassed
{
    private readonly float depth;

    /// <param name="colour">Its colour.</param>
    /// <param name="width">In halves of the road.</param>
    /// <param name="depth">How far it reaches into the distance.</param>
    /// <param name="start">How far it is away when the journey begins.</param>
    public RoadMark(Colour colour, float width, float depth, float start)
    {
        this.depth = depth;
        Start = start;
        Tint = colour;
        TakesTaps = false;
        Size = new Vector2(width * Road.HalfWidth, 1);
        Pivot = new Vector2(0.5f, 0);
    }

    public float Start { get; }

    public float Nearest => 0.4f;

    public required float Way { get; init; }

    public void ShowAt(float distance)
    {
        var near = Road.PointAt(0, distance);
        var far = Road.PointAt(0, distance + depth);
        Offset = near with { X = (near.X + far.X) / 2 };
        Scale = new Vector3(1 / (distance + depth / 2), far.Y - near.Y, 1);
    }
}
