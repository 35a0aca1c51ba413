namespace Shaftwell.Scene;

/// <summary>Lets its object answer like a toy that somebody has flicked: it leaps at once and lands softly.</summary>
public sealed class Bounce : Component, IUpdate
{
    /// <summary>The force of whatever has become better; that of a tap is 1.</summary>
    public const float Joy = 2.2f;

    private const float FlightShare = 0.62f;

    private Vector3 place;
    private Vector3 firstSize;
    private double start = double.NegativeInfinity;
    private float strength;

    /// <summary>How high it leaps; a building stays on the ground.</summary>
    public float Height { get; init; }

    /// <summary>How far it is drawn out and squeezed, as a share of its height.</summary>
    public float Softness { get; init; } = 0.14f;

    public float Seconds { get; init; } = 0.5f;

    /// <summary>How large it stands between its leaps, as a share of its first size. A leap ends in the latest one.</summary>
    public Vector3 Size
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Enabled = true;
            }
        }
    } = Vector3.One;

    /// <summary>How much of its height is left while it ducks.</summary>
    public float Crouch
    {
        get;
        set
        {
            field = value;
            Enabled = true;
        }
    } = 1;

    /// <summary>How far below its first place it leaps and rests.</summary>
    public float Depth
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Enabled = true;
            }
        }
    }

    /// <param name="force">How much further than usual it is drawn out.</param>
    public void Begin(float force = 1)
    {
        strength = force;
        start = Host.Current.Clock.Time - Host.Current.Clock.Delta;
        Enabled = true;
    }

    public void Update()
    {
        var share = (float)(Host.Current.Clock.Time - start) / Seconds;

        if (share >= 1)
        {
            Rest();
            SceneObject.Scale *= new Vector3(1, Crouch, 1);
            Enabled = Crouch != 1;
            return;
        }

        var flight = Math.Min(share / FlightShare, 1);
        var landing = Math.Max(0, share - FlightShare) / (1 - FlightShare);

        // What has grown is heavier: it leaps less, and stays in the picture.
        var softness = Softness / (Size.Y * Size.Y);
        var stretch = 1 + (strength * softness * (MathF.Sin(flight * MathF.PI) - MathF.Sin(landing * MathF.PI)));
        var width = 1 / MathF.Sqrt(stretch);
        MoveTo(4 * Height * flight * (1 - flight));
        SceneObject.Scale = firstSize * Size * new Vector3(width, stretch * Crouch, width);
    }

    /// <summary>Stands as it does between its leaps, until the next update.</summary>
    public void Rest()
    {
        MoveTo(0);
        SceneObject.Scale = firstSize * Size;
    }

    protected override void Wake()
    {
        place = SceneObject.Position;
        firstSize = SceneObject.Scale;
        SceneObject.Scale = firstSize * Size;
        Enabled = false;
    }

    /// <summary>What never leaves the ground may be driving.</summary>
    private void MoveTo(float height)
    {
        if (Height > 0)
        {
            SceneObject.Position = place + new Vector3(0, height - Depth, 0);
        }
    }
}
