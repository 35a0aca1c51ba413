namespace Shaftwell.Attic;

/// <summary>
/// Lets the site work ahead for a moment while a cover hides it, so that nobody finds an empty one. The game begins without.
/// </summary>
public sealed class ActivityOnStartSimulator : Component
{
    /// <summary>Real seconds of work behind the closed cover.</summary>
    public double DurationSeconds { get; init; } = 3;

    /// <summary>How many times faster it goes meanwhile.</summary>
    public float SpeedUpTimeScale { get; init; } = 30;

    /// <summary>Real seconds in which the cover fades.</summary>
    public double FadeOutSpeedSec { get; init; } = 1;

    public required Element Cover { get; init; }

    public bool IsWorkingAhead { get; private set; }

    /// <summary>The cover is gone.</summary>
    public Event OnHide { get; } = new();

    public void Run() => StartRoutine(WorkAhead());

    protected override void Destroyed()
    {
        if (IsWorkingAhead)
        {
            Host.Current.Clock.Scale = 1;
        }
    }

    private IEnumerator<Wait> WorkAhead()
    {
        var clock = Host.Current.Clock;
        IsWorkingAhead = true;
        (Cover.Active, Cover.Alpha) = (true, 1);
        clock.Scale = SpeedUpTimeScale;
        yield return Wait.RealSeconds(DurationSeconds);
        clock.Scale = 1;
        yield return Wait.For(Cover.AnimateAlpha(0).Over(FadeOutSpeedSec).With(Ease.Linear).Unscaled());
        Cover.Active = false;
        IsWorkingAhead = false;
        OnHide.Raise();
    }
}
