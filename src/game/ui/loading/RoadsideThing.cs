namespace Shaftwell.Ui;

/// <summary>A tree, a rock or a lamp that stands on the ground.</summary>
internal sealed class RoadsideThing : Element, IPassed
{
    private const float Farthest = 26;

    /// <summary>How long it takes, in distance, until something far away is fully seen.</summary>
    private const float Haze = 5;

    private static readonly GroundShadowLook Shadow = new(((Colour)0x2D5A30).WithAlpha(0.3f), 6);

    private readonly float across;
    private float lastDistance;

    public RoadsideThing(string picture, float width, float across, float start)
    {
        this.across = across;
        Start = start;
        Add(new Graphic
        {
            Look = Shadow, Size = new Vector2(0.92f, 0.18f) * width, Offset = new Vector2(0.16f * width, 4),
        });
        Add(new StandingPicture(picture, width));
    }

    public float Start { get; }

    public float Nearest => 0.8f;

    public float Way => Farthest - Nearest;

    public void ShowAt(float distance)
    {
        if (distance > lastDistance)
        {
            // It begins again behind everything else.
            SiblingIndex = 0;
        }

        lastDistance = distance;
        Offset = Road.PointAt(across, distance);
        Scale = new Vector3(1 / distance);
        Alpha = MathF.Min((Farthest - distance) / Haze, (distance - Nearest) * Haze);
        Alpha = Math.Clamp(Alpha, 0, 1);
    }
}
