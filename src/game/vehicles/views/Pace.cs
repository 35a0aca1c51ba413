namespace Shaftwell.Vehicles;

/// <summary>
/// How fast a vehicle drives: it hurries for a while when it is tapped, and shows its zeal when the player has bought something for it or
/// for its line.
/// </summary>
/// <param name="vehicle">Runs what takes time.</param>
public sealed class Pace(TruckBase vehicle)
{
    private const double NoticeDelay = 0.1;

    /// <summary>How much it hurries out of zeal, until that has worn off; 1 would be like after a tap.</summary>
    private const float Zeal = 0.7f;

    private const double ZealSeconds = 12;

    /// <summary>With less zeal one hardly sees it.</summary>
    private const float SeenZeal = 0.5f;

    private Routine? acceleration;
    private float zeal;

    /// <summary>Raised when it drives faster or slower than before.</summary>
    public Event Changed { get; } = new();

    /// <summary>
    /// Raised when the player notices an acceleration: at once if he has asked for it, otherwise after 0.1 seconds, unless it is over by then.
    /// </summary>
    public Event AccelerationVisuallyNoticeable { get; } = new();

    /// <summary>The speed of normal driving; 1 is three units a second.</summary>
    public float MoveSpeed { get; set => Change(ref field, value); } = 1.4f;

    public float AccelerationSpeed { get; set => Change(ref field, value); } = 3.7f;

    /// <summary>Seconds of one acceleration.</summary>
    public float AccelerationDuration { get; set; } = 1;

    public bool IsAccelerated
    {
        get;
        private set
        {
            field = value;
            Changed.Raise();
        }
    }

    /// <summary>Whether one sees that it drives faster than usual.</summary>
    public bool IsHurrying => IsAccelerated || zeal > SeenZeal;

    /// <summary>The speed at which it drives now.</summary>
    public float Speed => IsAccelerated ? AccelerationSpeed : float.Lerp(MoveSpeed, AccelerationSpeed, zeal);

    /// <summary>Drives faster for a while.</summary>
    /// <param name="isAskedFor">The player has tapped it.</param>
    public void SpeedUp(bool isAskedFor = false)
    {
        if (!IsAccelerated)
        {
            acceleration = vehicle.StartRoutine(Accelerate(isAskedFor ? 0 : NoticeDelay));
        }
    }

    public void DisableAcceleration()
    {
        acceleration?.Stop();
        IsAccelerated = false;
    }

    /// <summary>Drives ahead as if for a bet. The player can hurry it all the same.</summary>
    public void ShowZeal() => vehicle.Animate("zeal", () => zeal, value => Change(ref zeal, value), 0)
        .From(Zeal).Over(ZealSeconds).With(Ease.InQuad);

    private void Change(ref float speed, float value)
    {
        speed = value;
        Changed.Raise();
    }

    private IEnumerator<Wait> Accelerate(double noticeDelay)
    {
        IsAccelerated = true;

        if (noticeDelay > 0)
        {
            yield return Wait.Seconds(noticeDelay);
        }

        AccelerationVisuallyNoticeable.Raise();

        yield return Wait.Seconds(AccelerationDuration - noticeDelay);
        IsAccelerated = false;
    }
}
